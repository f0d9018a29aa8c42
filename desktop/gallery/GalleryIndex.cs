using System;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>All pages as tiles, and below them the scenes that have a stage of their own.</summary>
internal static class GalleryIndex
{
    private static readonly string[] Colors = ["yellow", "sky", "lilac"];

    public static SceneObject Build(Action<int> open)
    {
        var tiles = new ScrollList("Tiles", new RectTransform().Fill(30, 30, 24, 90), cell: new(208, 236), spacing: new(18, 18));
        for (var i = 0; i < GalleryPages.All.Length; i++)
        {
            var number = i;
            tiles.Add(Tile(GalleryPages.All[i].Title, GalleryPages.All[i].Icon, Colors[i % Colors.Length], () => open(number)));
        }
        foreach (var door in GalleryPages.Doors) tiles.Add(Tile(door.Title, door.Icon, "lilac", () => GalleryReturn.Visit(door.Scene)));
        return new SceneObject("Index", new RectTransform().Fill()) { new Panel("Card", "kit/card", new RectTransform().Fill(40, 190, 40, 130)) { tiles } };
    }

    private static SceneObject Tile(string title, string icon, string color, Action open) => new(title, At(0, 0, 208, 236))
    {
        new PushButton("Open", ButtonLook.Tile(color), Pinned(Alignment.UpperCenter, 0, -4, 178, 178)) { Icon = icon, Clicked = { open } },
        new Caption("Name", TextLook.Words with { Size = 34 }, Pinned(Alignment.LowerCenter, 0, 0, 208, 44), title),
    };
}
