namespace Dressup;

/// <summary>What steps of a story name.</summary>
internal static class StoryAssets
{
    /// <summary>Looks into the story's own bundle, if it has one, then among all that the game has; none and a line in the log when it is nowhere.</summary>
    public static T? FindForStory<T>(this Bundle? bundle, string name) where T : class =>
        bundle?.Has(name) == true ? bundle.Load<T>(name) : Resources.Load<T>(name);

    public static string Text([NamesText] string key) => CustomLocalization.Get(key) ?? "";
}
