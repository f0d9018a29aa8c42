using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Buttons one below the other, or two when there are many, each of which lets something happen.</summary>
internal sealed class Openers : Part
{
    private const int MostInOneColumn = 8;

    public Openers(string name, params ReadOnlySpan<(string Name, Action Open)> buttons) : base(name, new RectTransform().Fill(bottom: 160, top: 160))
    {
        Add(new Grid
        {
            CellSize = new(buttons.Length > MostInOneColumn ? 450 : 560, 112),
            Spacing = new(40, 40),
            Columns = buttons.Length > MostInOneColumn ? 2 : 1,
            Align = Alignment.Center,
        });
        foreach (var (title, open) in buttons) Add(new PushButton(title, ButtonLook.Small(Tint.Purple), At(0, 0, 560, 112))
        {
            Text = title,
            Clicked = { open },
        });
    }
}
