/*
 * Decides what opens when a level is chosen by number. ShowStartBox tries the cases in order: a
 * level not yet opened, a waiting bonus box, a level without configuration, and at last the start
 * box itself. Only in that last case, and if a box did open, is onLoadDone called.
 */
using Popup;
using Velvet.Activities;
using Velvet.GridCore;

namespace Velvet.Ui;

/// <summary>The start box of any level of the house's board, by its number.</summary>
public sealed partial class PopupPanelManager
{
    private static ShowStartBoxReason lastStartReason = ShowStartBoxReason.otherReason;

    public static ShowStartBoxReason GetShowStartBoxReason() => lastStartReason;

    /// <summary>Opens it, the birds' invitation if that waits, or says that the level is still locked.</summary>
    public static void ShowStartBox(int level, ShowStartBoxReason reason = ShowStartBoxReason.otherReason, Action<LevelStart>? onLoadDone = null)
    {
        // Bonus and activity levels may be played even above MaxOpenedLevel.
        var isBeside = level == BonusDataManager.Instance.GetBonusLevel() || ActivityManager.Instance?.GetLevelStatus(level) is not null;
        if (level > LevelSetConfig.Current.MaxOpenedLevel && !isBeside)
        {
            ShowLocked(Texts.Of("CommingSoon.textMiddle"));
            return;
        }
        if (BonusDataManager.Instance.GameBonusBoxState == 1)
        {
            Show<GameBonusBox>();
            return;
        }
        // With keepSameReason the earlier reason stays. The returns above leave it untouched too.
        if (reason is not ShowStartBoxReason.keepSameReason) lastStartReason = reason;
        if (GameConfig.Instance?.GetLevel(level) is null) ShowLocked($"Is not opened！(Lv.{level})");
        else if (OpenStartBox(level, isBeside) is { } box) onLoadDone?.Invoke(box);
    }

    /// <summary>
    /// The player's current level gets the regular popup, unless it is a bonus or activity level.
    /// All others open beside it, and only ordinary ones are given a title with their number.
    /// </summary>
    private static LevelStart? OpenStartBox(int level, bool isBeside) =>
        isBeside || level != PlayerData.GetLevel()
            ? LevelStart.OpenBeside(level, isBeside ? null : ("level.title", level))
            : PopupSystem.GetOpenBuilder().SetType(PopupType.PopupLevelStart).Open<LevelStart>();

    private static void ShowLocked(string words) => ShowAlert(PopupPanelType.Alert_LevelLocked, new() { content = words }, AlertType.Close);
}
