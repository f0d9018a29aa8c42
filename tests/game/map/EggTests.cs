/*
 * Plays egg hunts by writing the two preferences of MapEggManager, the list of eggs and the week
 * of the hunt, and then calling Deserialize. In the list, bars part the eggs, and an underscore
 * after a number marks an egg that was found. Payment, hiding and the telling of a hunt come with
 * time, so Steps must run before coins, spoons or places are compared. Where the date matters,
 * WallClock is set before Enter and moved later to reach another hunt.
 */
using Popup;
using Velvet.HomeMap;

namespace Velvet.Tests.Map;

public sealed class EggTests : MapTest
{
    /// <summary>
    /// Seven eggs at 50 coins and 500 for the whole set make 850 coins for a full hunt.
    /// </summary>
    private const int WholeHouse = 32, CoinsForAnEgg = 50, CoinsForAll = 500;

    /// <summary>A Monday with eggs.</summary>
    private const int Hunt = 140;

    [Fact]
    public void EveryEggIsPaidOnceAlsoWhenTheGameEndedRightAfterTheFind()
    {
        Enter(WholeHouse);
        var eggs = MapEggManager.instance!;
        Preferences.SetInt("EggHunt.Week", Hunt);
        // Found and stored, but nothing had been paid when the game ended.
        Preferences.SetText(MapEggManager.prefsKey, "0_|1_|2|3|8|9|10");
        eggs.Deserialize();
        Steps(70);
        // Two eggs bear the mark, so loading the list pays 100 coins; the further 130 steps must
        // not pay them again.
        Assert.Equal(Coins + 2 * CoinsForAnEgg, PlayerData.current!.cointCount);
        Steps(130);
        Assert.Equal(Coins + 2 * CoinsForAnEgg, PlayerData.current.cointCount);
        var spoons = User.GetProp(PropsType.Spoon, correct: true);
        Preferences.SetInt("EggHunt.Week", Hunt);
        Preferences.SetText(MapEggManager.prefsKey, "0_|1_|2_|3_|8_|9_|10_");
        eggs.Deserialize();
        Steps(200);
        // Of the seven marks two were paid before, so this adds 5 * 50 + 500 to the first 100: 850
        // coins over the start, and one spoon.
        Assert.Equal((Coins + 7 * CoinsForAnEgg + CoinsForAll, spoons + 1), (PlayerData.current.cointCount, User.GetProp(PropsType.Spoon, correct: true)));
    }

    /// <summary>The clock goes back by two weeks, and is right again.</summary>
    [Fact]
    public void WhatWasFoundIsNotPaidForAnotherHunt()
    {
        DateTime monday = new(2026, 9, 21, 12, 0, 0);
        WallClock.Set(monday);
        Enter(WholeHouse);
        Steps(200);
        Preferences.SetText(MapEggManager.prefsKey, "0_|1_|2_|3_|8_|9_|10_");
        MapEggManager.instance!.Deserialize();
        Steps(130);
        var earned = (Coins + 7 * CoinsForAnEgg + CoinsForAll, User.GetProp(PropsType.Spoon, correct: true));
        // The first round leaves the date as it is. Then the clock goes back, forward and back
        // again, and neither coins nor spoons may move, although the stored list was complete.
        foreach (var days in new[] { 0, -14, 0, -14 })
        {
            WallClock.Set(monday.AddDays(days));
            Steps(200);
            Assert.Equal(earned, (PlayerData.current!.cointCount, User.GetProp(PropsType.Spoon, correct: true)));
        }
    }

    /// <summary>The clock was two weeks ahead meanwhile, and all eggs of another hunt were found.</summary>
    [Fact]
    public void AHuntThatGoesOnHasTheSamePlaces()
    {
        DateTime monday = new(2026, 9, 21, 12, 0, 0);
        WallClock.Set(monday);
        Enter(WholeHouse);
        foreach (var (days, found) in new[] { (0, "0_|1_|2|3|8|9|10"), (14, "4_|5_|6_|7_|11_|12_|13_") })
        {
            WallClock.Set(monday.AddDays(days));
            Steps(200);
            Preferences.SetText(MapEggManager.prefsKey, found);
            MapEggManager.instance!.Deserialize();
            Steps(130);
        }
        // Taken after both hunts were paid. The return to the first one must bring back its own
        // list, with two marks out of seven, and add no coins.
        var earned = PlayerData.current!.cointCount;
        WallClock.Set(monday);
        Steps(200);
        Assert.Equal(("0_|1_|2|3|8|9|10", earned), (Preferences.GetText(MapEggManager.prefsKey), PlayerData.current.cointCount));
    }

    /// <summary>The clock is a year ahead at the second one.</summary>
    [Fact]
    public void EachHuntHasItsSpoon()
    {
        DateTime monday = new(2026, 9, 7, 12, 0, 0);
        WallClock.Set(monday);
        Enter(WholeHouse);
        var spoons = User.GetProp(PropsType.Spoon, correct: true);
        // In time the third hunt lies between the other two. A spoon paid for a later hunt must
        // therefore not keep an earlier, unpaid one from bringing its own.
        foreach (var days in new[] { 0, 364, 14 })
        {
            WallClock.Set(monday.AddDays(days));
            Steps(200);
            Preferences.SetText(MapEggManager.prefsKey, "0_|1_|2_|3_|8_|9_|10_");
            MapEggManager.instance!.Deserialize();
            Steps(130);
            Assert.Equal(++spoons, User.GetProp(PropsType.Spoon, correct: true));
        }
    }

    /// <summary>And makes room for what the player opens.</summary>
    [Fact]
    public void AHuntIsToldWhenNothingElseGreets()
    {
        WallClock.Set(new(2026, 9, 7, 12, 0, 0));
        Enter(WholeHouse);
        Steps(50);
        // The default of -1 comes back while no week is stored, so after 50 steps the hunt has not
        // been told yet.
        Assert.Equal(-1, Preferences.GetInt("EggHunt.Week", -1));
        Steps(130);
        Assert.Equal((Hunt, true), (Preferences.GetInt("EggHunt.Week", -1), PopupUtility.IsTelling));
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupDailyQuest).Open();
        Steps(2);
        Assert.False(PopupUtility.IsTelling);
    }

    [Fact]
    public void AHuntIsToldAfterALesson()
    {
        WallClock.Set(new(2026, 9, 7, 12, 0, 0));
        Enter(WholeHouse);
        // What comes next is how to change a thing.
        User.AddCompletedTutorialId(3);
        Steps(300);
        // The lesson goes first and the telling waits for it, even 300 steps after the start. Once
        // the lesson is stopped, the telling must follow within 130 steps.
        Assert.Equal((true, false), (TutorialManager_N.Current!.TutorialN != null, PopupUtility.IsTelling));
        TutorialManager_N.Current.TutorialN!.Stop();
        Steps(130);
        Assert.True(PopupUtility.IsTelling);
    }

    /// <summary>Where tasks take up places, some of the old ones have to do.</summary>
    [Theory]
    [InlineData(7, false)]
    [InlineData(WholeHouse, true)]
    public void EggsThatNobodyFoundHideElsewhereNextTime(int tasks, bool hasRoom)
    {
        WallClock.Set(new(2026, 9, 7, 12, 0, 0));
        Enter(tasks);
        Steps(200);
        var eggs = MapEggManager.instance!;
        // The objects themselves are kept, since the later checks ask whether the very same eggs
        // are hidden or used again.
        SceneObject[] unfound = [.. eggs.CurrentEggPoints.Keys];
        Assert.Equal(7, unfound.Length);

        WallClock.Set(new(2026, 9, 10, 12, 0, 0));
        Steps(200);
        Assert.DoesNotContain(unfound, static egg => egg.Active);
        WallClock.Set(new(2026, 9, 21, 12, 0, 0));
        Steps(200);
        Assert.Equal(7, eggs.CurrentEggPoints.Count);
        // With room in the house, the two sets of seven share no egg. After 7 tasks they must
        // share at least one, so the row with false fails if all places are new.
        Assert.Equal(hasRoom, !eggs.CurrentEggPoints.Keys.Intersect(unfound).Any());
        Assert.Empty(Errors);
    }

    /// <summary>In a hunt that begins early, and in one that an older game has hidden, whatever is built meanwhile.</summary>
    [Theory]
    [InlineData(7, "")]
    [InlineData(7, "2|3|5|6|8|10|11")]
    [InlineData(30, "4|6|7|3|9|10|11")]
    public void NoEggLiesUnderTheBubbleOfATask(int tasks, string hidden)
    {
        WallClock.Set(new(2026, 9, 7, 12, 0, 0));
        // A stored list has to be there before Enter, so that the game starts in the middle of a
        // hunt; the empty one leaves the choice of places to the game.
        if (hidden.Length > 0)
        {
            Preferences.SetText(MapEggManager.prefsKey, hidden);
            Preferences.SetInt("EggHunt.Week", Hunt);
        }
        Enter(tasks);
        Steps(200);
        var eggs = MapEggManager.instance!.CurrentEggPoints.Keys;
        Assert.Equal(7, eggs.Count);
        var bubble = (RectTransform)World.First<TaskBubble>()!.Face.Transform;
        // Goes on from the first unfinished task and finishes each one after its check, so that
        // the bubble is next tested in the house as it has become.
        foreach (var task in TaskConfig.Current.items.Keys.Skip(tasks).Take(WholeHouse - tasks))
        {
            // Half the width is taken off X but nothing off Y, so the bubble's position counts as
            // the middle of a horizontal edge. Both it and the eggs' screen points are read anew
            // for each task.
            Assert.DoesNotContain(eggs, egg => new Rect(bubble.AnchoredPosition.X - bubble.Size.X / 2, bubble.AnchoredPosition.Y, bubble.Size.X, bubble.Size.Y)
                .Contains(Camera.Main!.WorldToScreen(egg.Transform.Position).XY));
            User.GetTaskInfo(task).SetStatus(TaskStatus.Finish, triggerEvent: true);
            Steps(2);
        }
    }
}
