/*
 * Gives a developer buttons to set the level, add coins, gems and boosters, and open the chapter
 * preview. FillDeveloperPanel connects the buttons to the methods here. Those that change the
 * player's data first ask Hacked for the player, do nothing when it gives null, and save
 * afterwards.
 */
using System.Globalization;
using Popup;
using Velvet.Popups;
using Velvet.Sessions;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

/// <summary>What "--developer" adds to the settings: a level to go to, and more of everything.</summary>
public sealed partial class PopupSetting
{
    private const int Plenty = 10000, Boosters = 30;

    /// <summary>
    /// Null unless cheats are on and a player is loaded, so one check covers both.
    /// </summary>
    private static PlayerData? Hacked => GameManager_N.IsCheat ? PlayerData.current : null;

    /// <summary>Nothing happens without a number.</summary>
    public void HackLevel()
    {
        // NumberStyles.None takes digits only: "12" passes, while "-5", " 7", an empty field or a
        // number too big for an int leaves the level as it was.
        if (Hacked is not { } player || !int.TryParse(levelField.Field.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var level)) return;
        player.match3Data.level = level;
        Model.Instance.Save();
    }

    public void Hack()
    {
        if (Hacked is not { } player) return;
        player.Receive(RewardType.CurrencyCoin, Plenty, "hack");
        player.Receive(RewardType.CurrencyGem, Plenty, "hack");
        // Saved before the popup opens, so the riches do not depend on how it is closed.
        Model.Instance.Save();
        PopupReward.OpenFor(this, new("hack", (RewardType.CurrencyCoin, Plenty), (RewardType.CurrencyGem, Plenty)));
    }

    public void CheatBooster()
    {
        if (Hacked is not { } player) return;
        foreach (var booster in Enum.GetValues<BoosterType>()) player.match3Data.AddIngameBooster(booster, Boosters);
        Model.Instance.Save();
    }

    /// <summary>To the preview of all chapters.</summary>
    public static void LoadRevealScene()
    {
        LoadSceneUtility.LoadScene(LoadSceneUtility.RevealScene);
        PopupSystem.Instance?.CloseAllPopupsImmediately();
    }

    private static void FillDeveloperPanel(PopupSetting popup)
    {
        // HackLevel reads this field at the press, so the number can be typed after the panel is
        // built.
        popup.hackObj.Add(popup.levelField);
        foreach (var (name, icon, press) in new (string, string, Action)[]
        {
            ("Go to level", "kit/glyph-check", popup.HackLevel),
            ("Riches", "icons/money-bag", popup.Hack),
            ("Boosters", "icons/hammer", popup.CheatBooster),
            ("Chapters", "icons/dress", LoadRevealScene),
        }) popup.hackObj.Add(new PushButton(name, ButtonLook.Small(Tint.Purple), At(0, 0, 130, 100)) { Icon = icon, Clicked = { press } });
    }
}
