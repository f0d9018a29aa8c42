namespace Velvet.Extras;

/// <summary>The versions of the program.</summary>
public sealed class ConfigJson
{
    public string AppContentVersion = "1.0.0";
    public string AppVersion = "1.0.0";
    public int AppVersionCode;
    public int AppVersionNumber = 100000;
}

/// <summary>An error with where it happened.</summary>
public sealed class LogJson
{
    public string AppName = "";
    public string AppVersion = "";
    public string CCID = "";
    public string Device = "";
    public string DeviceUniqueKey = "";
    public string ExceptionLog = "";
    public string OS = "";
    public string UID = "";
    public string UserName = "";
}

/// <summary>Two numbers for each level of a map.</summary>
public sealed class LevelBallJSON(int normalCount, int bonusCount)
{
    public int[] normal = new int[2 * normalCount];
    public int[] bonus = new int[2 * bonusCount];
}

/// <summary>The levels that a player is asked to rate, each once.</summary>
public sealed class RealTimeOptionData
{
    public bool IsEnableUserLevelRating;
    public List<int> ListRatingLevel = [];
    public List<int> listUserRatedLevel = [];

    public bool AskLevelRating(int level)
    {
        if (!IsEnableUserLevelRating || !ListRatingLevel.Contains(level) || listUserRatedLevel.Contains(level)) return false;
        listUserRatedLevel.Add(level);
        return true;
    }
}

/// <summary>Marks an event that is handed on.</summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class ProxyEventAttribute : Attribute;
