using Velvet.BoardCore;

namespace Velvet.Extras;

/// <summary>Shows a text of the board's own table on its label.</summary>
public sealed class TextLocalization : Component
{
    public required int TextIndex { get; init; }

    protected override void OnEnabled() => Get<Label>()!.Text = TableDataManager.Instance.GetLocalizeText(TextIndex);
}
