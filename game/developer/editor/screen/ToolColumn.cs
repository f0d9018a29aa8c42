/*
 * Stacks the tool buttons and, below a line, the two mirrors. NewButton ties each button to its
 * action and to a question whether it is on; Show only asks these questions again. So a further
 * button needs no change in Show.
 */
using static Velvet.Developer.EditorLook;

namespace Velvet.Developer;

/// <summary>What the left button does, and the two mirrors.</summary>
internal sealed class ToolColumn : EditorPart
{
    /// <summary>
    /// A button is 52 high, so 5 stay free. The fifth tool ends at 6 + 4 * 57 + 52 = 286, above the
    /// line at 298.
    /// </summary>
    private const float Step = 57;

    private static readonly (EditorTool Tool, string Mark)[] Tools =
        [(EditorTool.Brush, "brush"), (EditorTool.Eraser, "eraser"), (EditorTool.Area, "rect"), (EditorTool.Fill, "fill"), (EditorTool.Pick, "pick")];

    private readonly List<(FlatButton Button, Func<bool> IsOn)> buttons = [];

    public static SceneObject Build()
    {
        var tools = new ToolColumn();
        var card = NewCard("Tools", 400, 174, 64, 430);
        card.Add(tools);
        foreach (var (i, (tool, mark)) in Tools.Index())
            card.Add(tools.NewButton($"{tool}", mark, i * Step, () => Manager.Choose(tool), () => Manager.Tool == tool));
        card.Add(NewPlate("Line", Shade, From(14, 298, 36, 4), 12));
        card.Add(tools.NewButton("Mirror", "mirror", 305, static () => Manager.SwitchMirror(rows: false), static () => Manager.MirrorsColumns));
        card.Add(tools.NewButton("Mirror rows", "mirrorv", 305 + Step, static () => Manager.SwitchMirror(rows: true), static () => Manager.MirrorsRows));
        return card;
    }

    protected override void Show()
    {
        // At most one tool is on, as each compares itself with Manager.Tool; the mirrors are asked
        // independently.
        foreach (var (button, isOn) in buttons) (button.Look, button.IconColor) = isOn() ? (KeyLook.Pink, Color.White) : (Bare, Palette.Plum);
    }

    /// <summary>
    /// Keeps the button for Show, but leaves adding it to the card to the caller.
    /// </summary>
    private FlatButton NewButton(string name, [Names<Sprite>("workshop/mark-")] string mark, float y, Action act, Func<bool> isOn)
    {
        var button = new FlatButton(name, From(6, 6 + y, 52, 52), Bare) { Icon = "workshop/mark-" + mark };
        button.Clicked.Add(act);
        buttons.Add((button, isOn));
        return button;
    }
}
