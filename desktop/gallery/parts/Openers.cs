using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Buttons one below the other, or two or three when there are many, each of which lets something happen.</summary>
internal sealed class Openers : Part
{
    private const int MostInOneColumn = 8, MostInTwo = 20;

    public Openers(string name, params ReadOnlySpan<(string Name, Action Open)> buttons) : base(name, new RectTransform().Fill(bottom: 160, top: 160))
    {
        var (columns, width, space) = buttons.Length switch { <= MostInOneColumn => (1, 560, 40), <= MostInTwo => (2, 450, 40), _ => (3, 320, 24) };
        Add(new Grid { CellSize = new(width, 112), Spacing = new(space, 40), Columns = columns, Align = Alignment.Center });
        foreach (var (title, open) in buttons) Add(new PushButton(title, ButtonLook.Small(Tint.Purple), At(0, 0, width, 112))
        {
            Text = title,
            Clicked = { open },
        });
    }
}
