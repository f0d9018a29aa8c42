namespace Velvet.Ui;

/// <summary>
/// Fills the numbered places of texts: "Level {0}", or "{0:n0} coins" for what may be a thousand and more. A text that asks for more than it is given stays
/// as it is.
/// </summary>
internal static class Placeholders
{
    private static readonly HashSet<string> Told = [];

    static Placeholders() => World.OnReset(Told.Clear);

    public static string Fill(string key, string text, object[] arguments)
    {
        if (arguments.Length == 0) return text;
        try
        {
            return string.Format(StringUtil.Numbers, text, arguments);
        }
        catch (FormatException)
        {
            Complain(key, $"does not fit its {arguments.Length} arguments: {text}");
            return text;
        }
    }

    /// <summary>Tells once what is wrong with a key.</summary>
    public static void Complain(string key, string fault)
    {
        if (Told.Add(key)) JxDebug.LogError($"The text \"{key}\" {fault}");
    }
}
