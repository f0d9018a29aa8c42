using Velvet.Tools.Texts;

namespace Velvet.Tools.Checks;

/// <summary>Labels shrink down to a least size before their text leaves its place. A translation that needs more is too long.</summary>
internal static class TextRoom
{
    private static readonly Dictionary<string, TextEntry> Entries = TextEntry.ReadAll().DistinctBy(entry => entry.Key).ToDictionary(entry => entry.Key);

    public static void Check(Label label, string key)
    {
        if (Entries.TryGetValue(key, out var entry)) Check(label, entry, label.LeastSize);
    }

    /// <param name="label">Where the text is shown.</param>
    /// <param name="entry">The text.</param>
    /// <param name="least">The size that no translation may need.</param>
    public static void Check(Label label, TextEntry entry, float least)
    {
        if (label.LeastSize == 0 || !HasRoom(label.Rect)) return;
        var before = label.Text;
        foreach (var language in GameLanguage.All)
        {
            Fonts.Language = language.Script;
            label.Text = entry.In(language.Code);
            if (label.ShownSize <= least) JxDebug.LogError($"\"{label.Text}\" is too long for its place ({language.Code})");
        }
        label.Text = before;
    }

    /// <summary>What a layout will measure out has no size yet.</summary>
    private static bool HasRoom(RectTransform place)
    {
        if (place.Rect.Width <= 0 || place.Rect.Height <= 0) return false;
        for (Transform? item = place; item != null; item = item.Parent)
            if (item.Owner.Get<LayoutGroup>() != null || item.Owner.Get<FitContent>() != null) return false;
        return true;
    }
}
