namespace Velvet.Players;

/// <summary>Texts may name what the player has given a name to.</summary>
public sealed partial class GameConfig
{
    [NamesText("objName.default.")]
    private static readonly string[] NamedThings = ["P0", "C4", "C9"];

    /// <summary>Puts names in their places, such as "&lt;C4&gt;": those that the user gave or, without one, the present player.</summary>
    public static string FormateString(string text, UserModel? user)
    {
        if (!text.Contains('<')) return text;
        user ??= UserModel.Current;
        foreach (var thing in NamedThings) text = text.Replace($"<{thing}>", UserModel.GetObjectName(thing, user));
        return text;
    }
}
