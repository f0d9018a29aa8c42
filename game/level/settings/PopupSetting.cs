using Popup;
using Velvet.Popups;
using Velvet.Sessions;
using Velvet.Shop;

namespace Velvet.Levels;

/// <summary>Music, sounds, language and the ways out. Inside a level it offers to begin again, and the language has to wait.</summary>
public sealed partial class PopupSetting : CardPopup
{
    private const string SupportSubject = "Question on Velvet Parade";

    public required SwitchTile musicButton { get; init; }
    public required SwitchTile sfxButton { get; init; }
    public required PushButton languageButton { get; init; }

    /// <summary>Not where a look that was just paid for would not be seen.</summary>
    public required PushButton Pieces { get; init; }

    public required PushButton quitButton { get; init; }
    public required PushButton replayButton { get; init; }
    public required Dancers Dancers { get; init; }

    /// <summary>Lead out of the game, each to the address that the settings have under this name.</summary>
    public required (string Setting, PushButton Button)[] Doors { get; init; }

    /// <summary>Seen only by those who make the game.</summary>
    public required SceneObject hackObj { get; init; }
    public required TextField levelField { get; init; }

    private static bool IsInLevel => Rehearsal.IsRunning || LoadSceneUtility.CurrentSceneName == LoadSceneUtility.Match3SceneName;

    public override void Show()
    {
        base.Show();
        musicButton.IsOn = Dancers.AreDancing = AudioSettingInterface.IsMusicEnabled;
        sfxButton.IsOn = AudioSettingInterface.IsSFXEnabled;
        (quitButton.Item.Active, replayButton.Item.Active, languageButton.CanBeUsed) = (!IsInLevel, IsInLevel, !IsInLevel);
        Pieces.Item.Active = LevelEngines.Current is not { HasOwnPieces: true };
        if (IsInLevel) languageButton.Key = "settings.languageAtHome";
        else languageButton.Text = Texts.Language.Name;
        foreach (var (setting, button) in Doors) button.Item.Active = Settings.Has(setting);
        hackObj.Active = GameManager_N.IsCheat;
        ComeIn(musicButton.Rect, 0.1f);
        ComeIn(sfxButton.Rect, 0.15f);
        ComeIn(IsInLevel ? replayButton.Rect : quitButton.Rect, 0.2f);
    }

    public void ToggleMusic(bool isOn)
    {
        AudioSettingInterface.SetMusicEnabled(isOn);
        LevelEngines.Current?.SwitchMusic(isOn);
        Dancers.AreDancing = isOn;
    }

    public void ToggleSFX(bool isOn) => AudioSettingInterface.SetSFXEnabled(isOn);

    /// <summary>The button shows the name of the chosen language.</summary>
    public void OpenLanguages()
    {
        if (Open(PopupType.PopupLanguage) is { } languages) languages.OnCloseEvent += () => languageButton.Text = Texts.Language.Name;
    }

    public void OpenPieces() => Open(PopupType.PopupSelectJewel);
    public void LikeFbButton() => Visit("socialPage", PlayerData.current?.fbLiked is false ? PopupType.PopupLikeFb : PopupType.None);
    public void subYoutubeButton() => Visit("videoChannel", PlayerData.current?.ytSub is false ? PopupType.PopupSubYoutube : PopupType.None);

    public void RestorePurchases() => IAPManager.Instance?.RestorePurchases();

    /// <summary>The game saves by itself, but it is good to hear.</summary>
    public void SaveProgress()
    {
        if (PlayerFiles.SaveAgain()) PopupUtility.OpenPopupLiteMessage(Texts.Of("settings.saved"));
        else SaveNotice.Tell(isLeaving: false);
    }

    public void Replay() => PopupSystem.GetOpenBuilder().SetType(PopupType.PopupGameReplay).Open();
    public void QuitGame() => GameManager_N.QuitGame();

    public void SupportButton()
    {
        if (Settings.Get("supportMail") is not { } address)
        {
            SayComingSoon();
            return;
        }
        var body = $"I have a question on this awesome game:\r\nPackage: {Device.PackageId}\r\nVersion: {Device.ProgramVersion}\r\nMy question is:\r\n";
        PageLink.Follow($"mailto:{address}?subject={Uri.EscapeDataString(SupportSubject)}&body={Uri.EscapeDataString(body)}", address);
    }

    protected internal override void OnCovered(bool isCovered) => Dancers.AreSeen = !isCovered;

    private static void ComeIn(RectTransform part, float delay) => PopupAnimationUtility.AnimateScale(part, Ease.OutBack, 0.25f, 1, 0.2f, delay);

    private static PopupBase? Open(PopupType type) =>
        PopupSystem.GetOpenBuilder().SetType(type).SetCurrentPopupBehaviour(CurrentPopupBehaviour.KeepShowing).Open();

    /// <summary>Opens the popup that rewards the first visit, if there is one, or else the page.</summary>
    private static void Visit(string setting, PopupType first)
    {
        if (first is PopupType.None || Open(first) is null) PageLink.Open(setting);
    }

    private static void SayComingSoon() => PopupUtility.OpenPopupLiteMessage(Texts.Of("toast.comingSoon"));
}
