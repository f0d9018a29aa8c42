using System.Collections.Generic;
using System.Runtime.CompilerServices;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>The rooms, and what is broken in them in the order of play. Places are those of the drawings, from the upper left corner of the room.</summary>
internal static class FixingRooms
{
    private static readonly Dictionary<string, (string Thing, float Left, float Top)[]> All = new()
    {
        ["workshop"] = [("roof", 40, 30), ("window", 440, 520), ("lamp", 660, 0), ("machine", 560, 900)],
        ["bakery"] = [("shelf", 20, 330), ("oven", 560, 640), ("cake", 40, 720), ("stool", 520, 1180)],
        ["club"] = [("ball", 470, 0), ("mic", 400, 880), ("piano", 0, 960), ("drum", 640, 1180)],
        ["bath"] = [("pipe", 640, 1070), ("mirror", 650, 360), ("shower", 60, 110), ("tub", 0, 860)],
        ["theatre"] = [("carpet", 160, 1170), ("clock", 60, 480), ("curtain", 530, 220), ("chandelier", 0, 0)],
    };

    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var room in All.Keys) Templates.Register("MiniGame/" + room, () => Build(room));
    }

    private static SceneObject Build(string room)
    {
        var level = new FixingLevel();
        var whole = new SceneObject(room, At(0, 0, Screen.Width, Screen.Height)) { level, new Image { Sprite = Drawing("fixing", room, "room") } };
        foreach (var (thing, left, top) in All[room])
        {
            var item = NewItem(room, thing, left, top);
            level.items.Add(item);
            whole.Add(item.Owner);
        }
        return whole;
    }

    private static FixingItemView NewItem(string room, string thing, float left, float top)
    {
        var broken = Drawing("fixing", room, thing + "-before");
        var size = broken.FullSize;
        var item = new FixingItemView
        {
            correctSelection = Drawing("choices", room, thing + "-right"),
            wrongSelection = Drawing("choices", room, thing + "-wrong"),
            visual = new(NewLook("Broken", broken), NewLook("Right", Drawing("fixing", room, thing + "-right")), NewLook("Wrong", Drawing("fixing", room, thing + "-wrong"))),
            Glow = new() { Sprite = Resources.Picture("effects/glow"), Color = Color.Hex("FFD9A066"), TakesTouches = false },
        };
        _ = new SceneObject(thing, At(left + (size.X - Screen.Width) / 2, (Screen.Height - size.Y) / 2 - top, size.X, size.Y))
        {
            item,
            new SceneObject("Glow", new RectTransform().Fill(-90, -90, -90, -90)) { item.Glow },
            item.visual.defaultSprite,
            item.visual.correctSprite,
            item.visual.wrongSprite,
        };
        item.Glow.Owner.Active = item.visual.correctSprite.Active = item.visual.wrongSprite.Active = false;
        return item;
    }

    private static Sprite Drawing(string folder, string room, string name) => Resources.Picture($"{folder}/{room}/{name}");

    private static SceneObject NewLook(string name, Sprite picture) => new(name, new RectTransform().Fill()) { new Image { Sprite = picture, TakesTouches = false } };
}
