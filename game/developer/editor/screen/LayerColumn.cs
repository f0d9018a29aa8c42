/*
 * Shows the board's layers as a column of buttons. Build makes one button for each entry of Layers
 * and keeps it with its layer and its eye in rows. Show later goes through rows and sets looks
 * from the state of Manager. A click changes only that state, so a button looks different once
 * Show has run again.
 */
using static Velvet.Developer.EditorLook;

namespace Velvet.Developer;

/// <summary>
/// The layers of the board, the front one first; ways and focus, which are drawn over everything, come last. A touch hides a layer or shows it again,
/// with Alt it stays alone.
/// </summary>
internal sealed class LayerColumn : EditorPart
{
    /// <summary>
    /// A button is 86 high, which leaves a gap of 5. The ninth starts at 42 + 8 * 91 = 770 and ends
    /// at 856, inside the card's 866.
    /// </summary>
    private const float Step = 91;

    /// <summary>
    /// The order here is the order on the card. Name completes the text key
    /// "workshop.editor.layer.", so a new entry needs a text as well.
    /// </summary>
    private static readonly (EditorLayer Layer, string Name, string Picture)[] Layers =
    [
        (EditorLayer.Gates, "gates", "board/food-arrive"),
        (EditorLayer.Cages, "cages", "board/ice-cage-1"),
        (EditorLayer.Pieces, "pieces", "board/jelly-red"),
        (EditorLayer.Blocks, "blocks", "board/food-chocolate"),
        (EditorLayer.Floors, "floors", "board/jam"),
        (EditorLayer.Steles, "steles", "board/stele-2x2"),
        (EditorLayer.Cells, "cells", "board/floor-a"),
        (EditorLayer.Ways, "ways", "workshop/way-down"),
        (EditorLayer.Focus, "focus", "workshop/focus"),
    ];

    private readonly List<(EditorLayer Layer, FlatButton Button, Icon Eye)> rows = [];

    public static SceneObject Build()
    {
        var column = new LayerColumn();
        var card = NewCard("Layers", 1370, 134, 118, 866);
        card.Add(column);
        card.Add(NewText("Title", "workshop.editor.layers", 20, From(4, 8, 110, 32), Palette.Plum));
        foreach (var (i, (layer, name, picture)) in Layers.Index())
        {
            var eye = NewMark("Eye", "eye", From(64, 17, 26, 26), Palette.Mauve);
            var button = new FlatButton($"{layer}", From(10, 42 + i * Step, 98, 86), Bare)
            {
                Inside =
                {
                    NewTile("Tile", From(8, 6, 48, 48), 2),
                    new Icon("Picture", picture, From(12, 10, 40, 40)),
                    eye,
                    NewText("Name", $"workshop.editor.layer.{name}", 17, From(2, 56, 94, 26), Palette.Mauve),
                },
            };
            // Alt is read at the click, not when the button is built.
            button.Clicked.Add(() => Manager.SwitchLayer(layer, alone: Pointer.IsHeld(Key.LeftAlt)));
            column.rows.Add((layer, button, eye));
            card.Add(button);
        }
        return card;
    }

    protected override void Show()
    {
        var held = EditorManager.LayerOf(Manager.SelectComp);
        foreach (var (layer, button, eye) in rows)
        {
            var isHidden = Manager.IsHidden(layer);
            button.Look = layer == held ? KeyLook.Held : Bare;
            eye.Image.Sprite = Resources.Picture(isHidden ? "workshop/mark-eyeoff" : "workshop/mark-eye");
            // Held goes before hidden: a hidden layer that is held gets a pink eye, and only the
            // sprite then tells that it is hidden.
            eye.Image.Color = layer == held ? Pink : isHidden ? Palette.Dusk : Palette.Mauve;
        }
    }
}
