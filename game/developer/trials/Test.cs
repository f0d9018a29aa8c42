namespace Velvet.Developer;

/// <summary>Reads the hours of an offer and tells both ends.</summary>
public sealed class Test : Component
{
    private const string Hours = "05:17-13:50";

    public void TestOnClick()
    {
        var (from, to) = DateTimeUtility.ToDateTime(Hours);
        JxDebug.LogError(from);
        JxDebug.LogError(to);
    }
}
