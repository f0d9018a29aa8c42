using System;
using System.Runtime.CompilerServices;
using VelvetEngine;
using static Velvet.ChipCore.ChipLooks;

namespace Velvet.ChipCore;

/// <summary>What boards are built of besides chips and blocks.</summary>
internal static class CellTemplates
{
    /// <summary>Beyond its cell, so that no gap is seen between two.</summary>
    private const float Overlap = 1;

    [ModuleInitializer]
    internal static void Register()
    {
        Add("SlotEmpty", static () => NewCell(new SpriteRenderer { Sprite = Resources.Picture("chip/tray-a"), Height = BoardManager.slotoffset, SortingOrder = Floor }));
        Add("SlotEmptyRail", static () => NewCell());
        Add("JellyLayer", static () => NewPicture("Jelly", "jelly-floor", MilkOrder));
        Add("MilkLayer", static () => NewMilk());
        Add("Wall", static () => NewPicture("Wall", "wall", WallOrder, new Wall()));
        Add("BringDownStartInfo", static () => NewPicture("Way in", "bring-start", WallOrder));
        Add("BringDownEndInfo", static () => NewPicture("Way out", "bring-end", WallOrder));
        Add("CowBell", static () => NewPicture("Bell", "cow-bell", WallOrder));
        Add("LanternwayGate", static () => NewPicture("Gate", "gate-in", WallOrder));
        Add("TutorialOutline", static () => new("Edge") { new SpriteRenderer { Sprite = Resources.Picture("effects/beam"), Height = BoardManager.slotoffset, Color = Color.Hex("FFE27A"), SortingOrder = WallOrder } });
        Add("TutorialCursor", static () => new("Hand", new Transform { LocalScale = new(1.3f, 1.3f, 1) }) { new SpriteRenderer { Sprite = Resources.Picture("icons/hand-up"), Height = 64, SortingLayer = EffectLayer, SortingOrder = 30 } });
        foreach (var letter in ChipColours.Letters.AsSpan())
        {
            var colour = ChipColours.Names[Array.IndexOf(ChipColours.Letters, letter)].ToLowerInvariant();
            Add("EffPotal" + letter, () => NewPicture("Portal", "portal-" + colour, RailOrder + 1));
        }
    }

    private static void Add(string name, Func<SceneObject> build) => Templates.Register(ContentAssistant.Folder + name, build);

    private static SceneObject NewCell(params Component[] pictures)
    {
        var cell = new SceneObject("Cell")
        {
            new Slot(),
            new SlotForChip(),
            new SlotGravity(),
            new BoxCollider { Size = new(BoardManager.slotoffset, BoardManager.slotoffset) },
            new SceneObject("Ground") { new SpriteRenderer { Sprite = Resources.Picture("kit/pixel"), Height = BoardManager.slotoffset + Overlap, Color = Color.Hex("4E1F45"), SortingOrder = Floor - 1 } },
        };
        foreach (var picture in pictures) cell.Add(picture);
        return cell;
    }

    private static SceneObject NewMilk()
    {
        var milk = NewPicture("Milk", "milk", MilkOrder);
        milk.Add(new SceneObject("Light"));
        return milk;
    }
}
