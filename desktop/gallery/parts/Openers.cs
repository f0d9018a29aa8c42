using System;
using Velvet.Ui;
using VelvetEngine;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Buttons one below the other, each of which lets something happen.</summary>
internal sealed class Openers : Part
{
    public Openers(string name, params ReadOnlySpan<(string Name, Action Open)> buttons) : base(name, new RectTransform().Fill(bottom: 160, top: 160))
    {
        Add(new Column { Spacing = 40 });
        foreach (var (title, open) in buttons) Add(new PushButton(title, ButtonLook.Small(Tint.Purple), At(0, 0, 560, 112)) { Text = title, Clicked = { open } });
    }
}
