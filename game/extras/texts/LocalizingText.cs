using Velvet.ChipCore;

namespace Velvet.Extras;

/// <summary>Gives a label its text of the language table; without one it keeps its own.</summary>
public sealed class LocalizingText : Component
{
    private const float LineSpacing = 0.8f;

    public string StringKey { get; set; } = "";

    protected override void OnFirstFrame() => Refresh();

    public void Refresh()
    {
        if (Get<Label>() is not { } label) return;
        if (ServerDataTable.Instance?.GetLangValue(StringKey) is { Length: > 0 } text) label.Text = text;
        label.LineSpacing = LineSpacing;
    }
}
