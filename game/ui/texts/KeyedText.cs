using System;
using VelvetEngine;

namespace Velvet.Ui;

/// <summary>Shows the text of a key on the label beside it, in the player's language.</summary>
public sealed class KeyedText : Component
{
    public string Key { get; set; } = "";

    /// <summary>What stands in the numbered places of the text.</summary>
    public string[] Arguments { get; set; } = [];

    public void Show(TextKey key)
    {
        (Key, Arguments) = (key.Name, Array.ConvertAll(key.Arguments, argument => $"{argument}"));
        Refresh();
    }

    public void Refresh()
    {
        if (Key.Length > 0 && Get<Label>() is { } label) label.Text = Texts.Of(Key, Arguments);
    }

    protected override void OnCreate()
    {
        Texts.Enter(this);
        Refresh();
    }

    protected override void OnDestroyed() => Texts.Leave(this);
}
