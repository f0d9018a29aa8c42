/*
 * Builds the popup of the day's quests and makes it known before it is needed. Register runs when
 * the module loads: it hands Build to the popup system and adds a home button that depends on the
 * player's level and on waiting rewards. Build creates the rows, track and chests first, because
 * the popup requires them, then wires the chest buttons and arranges everything in a window. What
 * the parts show is filled in later by the other half of the class.
 */
using System.Runtime.CompilerServices;
using Popup;
using Velvet.Home;
using Velvet.People;
using static VelvetEngine.RectTransform;

namespace Velvet.Levels;

public sealed partial class PopupQuest
{
    private const float TrackWidth = 820;

    [ModuleInitializer]
    internal static void Register()
    {
        PopupSystem.Register(PopupType.PopupDailyQuest, Build);
        // The event runs from levelUnlock on, that level included; the same number goes into its
        // news.
        HomeEvent.Add(new HomeEvent(PopupType.PopupDailyQuest)
        {
            IsRunning = static player => player.match3Data.level >= QuestUtility.levelUnlock,
            IsWaiting = static _ => QuestUtility.HasReward,
            Button = new("Quests", IsLeft: true, Place: 0, Rank: 7, "daily/icon-quests") { NameKey = "home.quests" },
            News = new(QuestUtility.levelUnlock, "home.new.quests"),
        });
    }

    private static SceneObject Build()
    {
        // Rows are named from 1, but their places in questViews, like the quest indices, begin at
        // 0.
        var popup = new PopupQuest
        {
            Card = new(),
            timeText = new("New quests", At(0, 684, 400, 84)),
            progressImage = new("Track", At(0, -138, TrackWidth, 50)),
            questViews = [.. Enumerable.Range(1, QuestUtility.QuestsOfDay).Select(static i => new QuestUIView($"Quest {i}", At(0, 0, 870, 148)))],
            Chests =
            [
                new("Chest 3", "daily/chest-pink", "daily/chest-pink-open", 3, At(-164, -8, 236, 226)),
                new("Chest 7", "daily/chest-blue", "daily/chest-blue-open", 7, At(134, -8, 236, 226)),
                new("Chest 10", "daily/chest-red", "daily/chest-red-open", 10, At(350, -2, 250, 238)),
            ],
            AllDone = new("All done", TextLook.OnBar with { Size = 54 }, At(110, 10, 620, 150)) { Key = "quests.done" },
        };
        // The order of Chests matters: its index is also the one QuestUtility uses for ChestAt,
        // CanOpen and IsOpened. The 3, 7 and 10 given above are only printed on the badges, so a
        // changed threshold has to be changed in both places.
        popup.Chests[0].Button.Clicked.Add(popup.UnboxProgress_3Quests);
        popup.Chests[1].Button.Clicked.Add(popup.UnboxProgress_7Quests);
        popup.Chests[2].Button.Clicked.Add(popup.UnboxProgress_10Quests);
        var list = new ScrollList("List", At(0, -292, 916, 1040), spacing: 16);
        foreach (var view in popup.questViews) list.Add(view);
        var stage = new Panel("Stage", "daily/quests-stage", At(0, 430, 928, 376))
        {
            new SceneObject("Window", At(0, 46, 912, 440))
            {
                new ClipArea(),
                new Heroine("Nerys", BesideChests()) { Figure = { IsFromHome = true } },
            },
            popup.progressImage,
            popup.AllDone,
        };
        foreach (var chest in popup.Chests) stage.Add(chest);
        return new PopupWindow("PopupDailyQuest", At(0, -70, 988, 1660))
        {
            TitleKey = "quests.title",
            HasLight = true,
            CloseButton = { Clicked = { popup.CloseInternal } },
            Inside = { popup, popup.Card, stage, popup.timeText, list, CurrencyBar.Purse(x: 186, y: 160) },
        };
    }

    /// <summary>
    /// At half scale the figure measures 440 by 660, taller than the 440 of the window around it,
    /// so the ClipArea there cuts off its lower part.
    /// </summary>
    private static RectTransform BesideChests() => new()
    {
        Anchor = new(0, 1),
        Pivot = new(0.5f, 1),
        AnchoredPosition = new(112, 20),
        SizeDelta = new(880, 1320),
        LocalScale = new(0.5f, 0.5f, 1),
    };
}
