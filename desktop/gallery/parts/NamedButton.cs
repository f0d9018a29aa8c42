/*
 * Joins a round button and a caption in one part of fixed size, and shows its on or off state by
 * the colour of the button.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A round button with its name below it.</summary>
internal sealed class NamedButton : Part
{
    private static readonly ButtonLook Off = ButtonLook.Round(Tint.Cream);
    private static readonly ButtonLook On = ButtonLook.Round(Tint.Pink);

    public NamedButton(string name) : base(name, new RectTransform { Size = new(136, 190) })
    {
        Add(Button = new("Button", Off, Pinned(Alignment.UpperCenter, 0, -6, 118, 118)));
        Add(new Caption("Name", TextLook.Words with { Size = 32 }, Pinned(Alignment.LowerCenter, 0, 14, 160, 44), name));
    }

    public PushButton Button { get; }

    /// <summary>
    /// The look of the button is the state itself, with no flag beside it. Any look set on Button
    /// from outside that differs from On therefore reads as off.
    /// </summary>
    public bool IsOn
    {
        get => Button.Look == On;
        set => Button.Look = value ? On : Off;
    }
}
