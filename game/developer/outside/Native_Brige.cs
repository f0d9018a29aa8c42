using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>What the board asks of the machine that it runs on, and what the machine tells it.</summary>
public sealed class Native_Brige : Component
{
    private const string IdKey = "uuid";
    private const string MoreGamesSetting = "moreGames";

    /// <summary>The board never asks a server by itself.</summary>
    public static bool isOnline() => false;

    public static string GetLanguage() => "en";
    public static string GetCountry_ISO_3166_1() => "US";
    public static string GetPhoneNumber() => "";
    public static int GetVersionCode() => 1;
    public static string GetVersionName() => Device.ProgramVersion;

    public static void SetUUID(string uuid) => SecurityPlayerPrefs.SetString(IdKey, uuid);

    /// <summary>Of the machine, whatever was set.</summary>
    public static string GetUUID() => Device.InstallationId;

    public static void Application_Quit() => World.RequestQuit();

    /// <summary>The settings name a page with the maker's other games.</summary>
    public static bool HasMoreGames => Settings.Has(MoreGamesSetting);

    /// <summary>Opens the page with the maker's other games, where there is one.</summary>
    public static void CallMoreGame()
    {
        if (HasMoreGames) Links.Open(Settings.Get(MoreGamesSetting)!);
    }

    /// <summary>The player has come back to the game.</summary>
    public static void onResume(string text)
    {
        Log.Info("onResume : ");
        Popup_Manager.OnResumePauseChk();
    }

    public static void GamePlaychk(string str) => Log.Info("GamePlaychk:::::::::::::::::::::");
    public static void AlarmSetting(string str) => Log.Info("AlarmSetting:::::::::::::::::::::");
    public static void releaseAlarm(string str) => Log.Info("releaseAlarm:::::::::::::::::::::");
    public static void PluginLog(string text) => Log.Info($"Plugin : {text}");
}
