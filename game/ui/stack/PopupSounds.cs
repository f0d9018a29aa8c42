namespace Popup;

/// <summary>How popups sound when they come and go; those of a level's end and of rewards have a sound of their own.</summary>
internal static class PopupSounds
{
    private static readonly PopupType[] WithOwnSound =
    [
        PopupType.PopupMiniGameResult, PopupType.PopupGameMessageStart, PopupType.PopupLiteTutorial, PopupType.PopupGameWin,
        PopupType.PopupGameComplete, PopupType.PopupGameLose, PopupType.PopupReward, PopupType.PopupPiggyBankCollect,
    ];

    public static void Open(PopupType type) => Play(type, "popup_open");
    public static void Close(PopupType type) => Play(type, "popup_close");

    private static void Play(PopupType type, [Names<SoundClip>] string name)
    {
        if (Array.IndexOf(WithOwnSound, type) < 0) Sounds.Play(name);
    }
}
