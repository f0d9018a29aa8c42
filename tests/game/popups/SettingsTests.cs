/*
 * Opens the settings and language popups through the popup builder and checks what their controls
 * show and what outlives a popup. The constructor adds a camera, empties the preferences and loads
 * the texts first, because the tests rely on defaults and on labels.
 */
using Popup;

namespace Velvet.Tests.Popups;

public sealed class SettingsTests : GameTest
{
    public SettingsTests()
    {
        new SceneObject("Camera") { new Camera() }.Transform.Position = new(0, 0, -50);
        Preferences.DeleteAll();
        Texts.Load();
    }

    [Fact]
    public void SwitchesAreOnUntilTouchedAndKeepWhatWasChosen()
    {
        var first = Open<PopupSetting>(PopupType.PopupSetting);
        Assert.Equal((true, true), (MusicSwitch(first).IsChecked, AudioSettingInterface.IsSFXEnabled));

        MusicSwitch(first).IsChecked = false;
        // The value is read from a newly opened popup, so it has to come from what was stored. The
        // sound effects were not touched and must stay on.
        var second = Open<PopupSetting>(PopupType.PopupSetting);
        Assert.Equal((false, false, true), (MusicSwitch(second).IsChecked, AudioSettingInterface.IsMusicEnabled, AudioSettingInterface.IsSFXEnabled));
    }

    [Fact]
    public void AChosenLanguageIsTheOnlyOneMarkedAndTheListStaysOpen()
    {
        var list = Open<PopupLanguage>(PopupType.PopupLanguage);
        var german = GameLanguage.OfHome("de");
        list.SelectLanguage(german);
        Assert.Equal(german, Assert.Single(list.languageButtons, static choice => choice.button.IsChosen).language);
        Assert.Equal("Sprache", list.Owner.GetAllBelow<Label>().First(static label => label.Owner.Transform.Parent!.Owner.Name == "Title").Text);

        PopupSystem.Instance!.ClosePopup();
        Steps(30);
        Assert.True(list != null);
        list!.GoBack();
        Steps(30);
        // The local is not assigned again, so it equals null because the comparison treats a
        // closed popup as null. ClosePopup leaves the list open, while GoBack ends it.
        Assert.True(list == null);
    }

    private static Toggle MusicSwitch(PopupSetting popup) => popup.musicButton.Item.GetBelow<Toggle>()!;

    private static T Open<T>(PopupType type) where T : PopupBase
    {
        var popup = PopupSystem.GetOpenBuilder().SetType(type).Open<T>()!;
        Steps(40);
        return popup;
    }
}
