/*
 * Checks the daily quests: how a list is drawn and kept for its day, how events count, how rewards
 * and chests are paid, and how one quest is replaced by another. The tests work on shared static
 * state: the current player, the quest pool, the clock and the running level engine. The
 * constructor fills that state before each test, with the pool and configs built before the player
 * is loaded and the quests are started. Tests then send events through GlobalEventObserver or
 * write counters directly, and read the outcome from the quest data and QuestUtility.
 */
using Match3;
using Velvet.Activities;
using Velvet.Sessions;
using Velvet.Tests.App;

namespace Velvet.Tests.Events;

/// <summary>QUEST_LISTS=1000 ./test game QuestTests draws so many lists of a day, where a run of all tests only has a look.</summary>
public sealed class QuestTests : SaveTest
{
    /// <summary>
    /// Sets how many random lists each level of EachListCanBeDoneWhenNothingIsLeftToBuy draws. A
    /// value that is no integer throws while the type is initialised, so every test of this class
    /// would fail.
    /// </summary>
    private static readonly int Lists = int.Parse(Environment.GetEnvironmentVariable("QUEST_LISTS") ?? "30");

    /// <summary>
    /// xUnit makes a new instance for each test case, so every case begins with this set-up. The
    /// test of the restart repeats these calls after Restart, apart from PropConfig, and has to
    /// follow if their order changes.
    /// </summary>
    public QuestTests()
    {
        QuestPool.Instance.BuildDictionary();
        PropConfig.Current.Init();
        Model.Instance.Load();
        QuestUtility.Start();
    }

    /// <summary>
    /// Looked up at every use instead of being kept in a field, so that tests which load or restart
    /// go on with the player that is current then.
    /// </summary>
    private static QuestData Data => PlayerData.current!.questData;

    [Fact]
    public void AListStaysForItsDayWithAllThatWasCounted()
    {
        var names = Names();
        Assert.Equal(10, names.Distinct().Count());
        for (var i = 0; i < 4; i++) GlobalEventObserver.InvokeFinishLevelEvent(true, 0);
        Assert.True(QuestUtility.Claim(0) > 0);
        Assert.Equal(0, QuestUtility.Claim(0));
        var (gems, done) = (PlayerData.current!.gemCount, QuestUtility.CompletedCount);
        Restart();
        QuestPool.Instance.BuildDictionary();
        Model.Instance.Load();
        QuestUtility.Start();
        Assert.Equal(names, Names());
        // The tuple is evaluated from left to right: gems and completed quests are read first, and
        // only then does Claim run. It has to give 0, because the reward was already taken before
        // the restart.
        Assert.Equal((gems, done, 0), (PlayerData.current!.gemCount, QuestUtility.CompletedCount, QuestUtility.Claim(0)));
        // A clock that was set back draws no other one.
        WallClock.Set(Noon.AddDays(-1));
        QuestUtility.Start();
        Assert.Equal(names, Names());
        Assert.Equal(done, QuestUtility.CompletedCount);
    }

    /// <summary>By the player's clock, and never in the middle of a level.</summary>
    [Fact]
    public void ANewDayPaysWhatWasEarnedAndBringsOtherQuests()
    {
        var player = PlayerData.current!;
        player.match3Data.level = QuestUtility.levelUnlock;
        foreach (var quest in Data.allQuest.OfType<QuestLevelFinish>()) quest.currentCount = 99;
        foreach (var quest in Data.allQuest.OfType<QuestCoinChange>()) quest.currentCount = 9999;
        // Claims one reward by hand, so that the sum below has to leave out a quest that is
        // already paid.
        QuestUtility.Claim(0);
        var old = Data.allQuest;
        // This query is lazy and runs once, in the Sum of the next line, while the quests still
        // have their old state.
        var earned = old.Where(static quest => quest.IsCompleted() && !quest.Claimed());
        var gems = player.gemCount + earned.Sum(static quest => quest.GetConfig()!.rewardGemCount);
        var starters = player.match3Data.headStartBoosterCounts.Sum();
        // An engine in LevelEngines.Current is what marks a level as running. Midnight passes
        // while it is there, and the list may change only after it is taken away.
        LevelEngines.Current = new Playing();
        WallClock.Set(Noon.Date.AddDays(1));
        Steps(120);
        Assert.Same(old, Data.allQuest);
        LevelEngines.Current = null;
        Steps(120);
        Assert.NotSame(old, Data.allQuest);
        // The unclaimed gems have to arrive without any call to Claim, together with exactly one
        // head start booster, and the new list begins with nothing completed.
        Assert.Equal((gems, starters + 1, 0), (player.gemCount, player.match3Data.headStartBoosterCounts.Sum(), QuestUtility.CompletedCount));
        Assert.False(QuestUtility.HasReward);
    }

    [Fact]
    public void ALossEndsAStreakThatIsNotWholeAndASpentCoinIsNoEarnedOne()
    {
        // The four results are two wins, a loss and a win. The streak of three goes 1, 2, 0, 1.
        // The streak of two is complete before the loss and stays at 2. The third quest takes the
        // wins with 5 and 9 moves left, but not the one with 4.
        var streak = Begin(new QuestLevelFinishConfig { targetCount = 3, withStreak = true });
        var whole = Begin(new QuestLevelFinishConfig { targetCount = 2, withStreak = true });
        var early = Begin(new QuestLevelFinishConfig { targetCount = 2, targetRemainingMove = 5 });
        // Earning 50 counts nothing, then 40 and 90 spent make 130. That is beyond the target of
        // 100, so the last 10 no longer count. The count stops once the target is reached, but is
        // not cut down to it.
        var spent = Begin(new QuestCoinChangeConfig { targetCount = 100 });
        foreach (var (won, moves) in new[] { (true, 5), (true, 4), (false, 0), (true, 9) }) GlobalEventObserver.InvokeFinishLevelEvent(won, moves);
        foreach (var change in new[] { 50, -40, -90, -10 }) GlobalEventObserver.InvokeChangeCoinEvent(change);
        Assert.Equal((1, 2, 2, 130), (streak.Count, whole.Count, early.Count, spent.Count));
    }

    [Fact]
    public void RocketsOfEveryBoardCountInTheirDirection()
    {
        // Five signals arrive by three different events and only three may count. The target of 9
        // is out of reach, so the count cannot stop early and hide one too many.
        var rockets = Begin(new QuestTriggerSpecialAbilityConfig { targetCount = 9, abilityType = [AbilityType.HRocket] });
        GlobalEventObserver.InvokeTriggerSpecialAbilityEvent(ItemType.Line_X);
        foreach (var power in new[] { ChipType.HBomb, ChipType.VBomb, ChipType.SimpleBomb }) GlobalEventObserver.InvokeTriggerSpecialBombEvent(power);
        GlobalEventObserver.InvokeRocketEvent(isSideways: true);
        Assert.Equal(3, rockets.Count);
    }

    [Fact]
    public void AChestPaysOnce()
    {
        Assert.Null(QuestUtility.OpenChest(0));
        // Fills up two kinds of quest only. That has to be enough for chest 0, while chest 2 stays
        // shut.
        foreach (var quest in Data.allQuest.OfType<QuestLevelFinish>()) quest.currentCount = 99;
        foreach (var quest in Data.allQuest.OfType<QuestCoinChange>()) quest.currentCount = 9999;
        Assert.Single(QuestUtility.OpenChest(0)!.Rewards);
        Assert.Null(QuestUtility.OpenChest(0));
        Assert.Null(QuestUtility.OpenChest(2));
    }

    /// <summary>However often somebody asks, from the first level with quests on, when only one task is not on the list.</summary>
    [Theory, InlineData(7), InlineData(11), InlineData(500)]
    public void AnotherQuestIsAnotherTaskForAboutAsManyGems(int level)
    {
        PlayerData.current!.match3Data.level = level;
        // The constructor started the quests before the level was set, so the list is drawn again
        // for this one.
        QuestUtility.BuildQuestList();
        for (var i = 0; i < 40; i++)
        {
            // Replace changes poolIndices, so the groups are copied first. Without the copy the
            // new group would be compared with itself. Forty rounds over ten slots replace each
            // slot four times.
            var (slot, groups) = (i % 10, Data.poolIndices.ToArray());
            var gems = Data.allQuest[slot].GetConfig()!.rewardGemCount;
            QuestUtility.Replace(slot);
            Assert.DoesNotContain(Data.poolIndices[slot], groups);
            // The range is around the quest just replaced, not the first one in the slot, so the
            // reward may drift by a gem with each round.
            Assert.InRange(Data.allQuest[slot].GetConfig()!.rewardGemCount, gems - 1, gems + 1);
        }
    }

    /// <summary>Fourteen groups and ten quests: there are four others.</summary>
    [Fact]
    public void WhatWasRefusedDoesNotComeBackWhileThereIsSomethingElse()
    {
        PlayerData.current!.match3Data.level = 500;
        for (var list = 0; list < 10; list++)
        {
            QuestUtility.BuildQuestList();
            var seen = Data.poolIndices.ToHashSet();
            // Four replacements use up exactly the four groups that are not on the list. Slot 7
            // comes between those of slot 4, so what was refused has to be remembered for the
            // whole list and not just for one slot.
            foreach (var slot in new[] { 4, 4, 7, 4 })
            {
                QuestUtility.Replace(slot);
                // Add gives false for a group that was on the list at first or has come since, so
                // one repetition fails the test.
                Assert.True(seen.Add(Data.poolIndices[slot]));
                // Saving and loading after each replacement shows that the refused groups are part
                // of the saved state.
                Model.Instance.Save();
                Model.Instance.Load();
            }
        }
    }

    /// <summary>So early there are too few groups for another one.</summary>
    [Fact]
    public void WhoHasAllClothesBeforeTheBoostersStillGetsAnotherQuest()
    {
        PlayerData.current!.match3Data.level = QuestUtility.levelUnlock;
        OwnAllClothes(PlayerData.current.dressupData);
        QuestUtility.BuildQuestList();
        for (var slot = 0; slot < Data.allQuest.Count; slot++)
        {
            var old = Names();
            QuestUtility.Replace(slot);
            // Compares names and not groups, since another quest of a group already on the list is
            // allowed here.
            Assert.DoesNotContain(Names()[slot], old);
        }
    }

    /// <summary>The player has all clothes but one variant, and does not know the rockets yet.</summary>
    [Fact]
    public void WhatCannotBeDoneIsNeitherDrawnNorComesForAnother()
    {
        var player = PlayerData.current!;
        player.match3Data.level = 14;
        OwnAllClothes(player.dressupData);
        // Three bits stand for three variants, and 0b011 leaves the third one locked. So one piece
        // of clothing can still be got, and "dress-1" is the only dress quest that may be drawn.
        player.dressupData.GetChapterData()!.items[1].variantUnlockedBits = 0b011;
        var drawn = new HashSet<string>();
        for (var i = 0; i < 30; i++)
        {
            QuestUtility.BuildQuestList();
            Assert.Equal(10, Names().Distinct().Count());
            drawn.UnionWith(Names());
        }
        // This also demands that "dress-1" does come up in at least one of the thirty lists, so it
        // fails as well if the quest is wrongly held back.
        Assert.Equal(["dress-1"], drawn.Where(static name => name.StartsWith("dress", StringComparison.Ordinal) || name.StartsWith("take-rockets", StringComparison.Ordinal)));
        player.dressupData.GetChapterData()!.items[1].variantUnlockedBits = 0b111;
        QuestUtility.BuildQuestList();
        (Data.poolIndices[8], Data.groupIndices[8], Data.poolIndices[9], Data.groupIndices[9]) = (9, 0, 12, 1);
        // Slots 8 and 9 were just pointed at groups 9 and 12 by hand, without touching allQuest.
        // Replace has to bring pool index, group index and quest back into line, and must not
        // choose either of these groups again.
        foreach (var index in new[] { 8, 9 })
        {
            QuestUtility.Replace(index);
            Assert.Equal(QuestPool.Instance.questGroups[Data.poolIndices[index]][Data.groupIndices[index]].Name, Names()[index]);
        }
        Assert.Equal((10, false), (Data.poolIndices.Distinct().Count(), Data.poolIndices.Contains(9) || Data.poolIndices.Contains(12)));
    }

    /// <summary>Everything is bought. What such a player does in a day, with each booster that is open, finishes the list and opens all chests.</summary>
    [Theory, InlineData(27), InlineData(500), InlineData(1500), InlineData(2415)]
    public void EachListCanBeDoneWhenNothingIsLeftToBuy(int level)
    {
        PlayerData.current!.match3Data.level = level;
        OwnAllClothes(PlayerData.current.dressupData);
        OwnAllLooks();
        for (var i = 0; i < Lists; i++)
        {
            QuestUtility.BuildQuestList();
            QuestUtility.UpdateQuestList();
            Assert.Equal(10, Data.allQuest.Select(static quest => ((QuestConfigIntTarget)quest.GetConfig()!).Description).Distinct().Count());
            PlayForADay();
            // Selects the names of unfinished quests, so that a failure shows which task could not
            // be done.
            Assert.Empty(Data.allQuest.Where(static quest => !quest.IsCompleted()).Select(static quest => quest.GetConfig()!.Name));
            for (var chest = 0; chest < QuestUtility.ChestAt.Length; chest++) Assert.NotNull(QuestUtility.OpenChest(chest));
        }
    }

    /// <summary>Eight levels of the house follow level 18, and its hammer comes with the last of them.</summary>
    [Theory, InlineData(18, true), InlineData(19, false), InlineData(23, true)]
    public void NobodyIsAskedForAHammerThatNoBoardOfTheDayHas(int level, bool isAsked)
    {
        PlayerData.current!.match3Data.level = level;
        Assert.Equal(isAsked, QuestPool.Instance.GetQuestConfig("hammer-1")!.IsPossible);
    }

    /// <summary>The looks of a thing count once it stands.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void CoinsAreToBeSpentWhileTheHouseHasLooksForThem(bool stands)
    {
        OwnAllClothes(PlayerData.current!.dressupData);
        OwnAllLooks();
        // The door loses its looks after all others were bought, so it is the only thing left to
        // spend coins on. Setting CurrSkin to 0 makes it stand again, with looks still to buy.
        var door = UserModel.Current!.GetSkinStatus("EntranceDoor");
        door.Reset();
        if (stands) door.CurrSkin = 0;
        Assert.Equal(stands, QuestPool.Instance.GetQuestConfig("spend-coins-3")!.IsPossible);
    }

    /// <summary>
    /// Gives the user each look in SkinConfig. CurrSkin is set every time, so a thing ends up
    /// wearing the last of its looks. Config and user have to be there before the loop asks for
    /// their entries.
    /// </summary>
    private static void OwnAllLooks()
    {
        GameConfig.Instance!.LoadAtOnce();
        GameManager_N.Instance!.InitUser();
        foreach (var look in SkinConfig.Current.GetItemKeys().SelectMany(SkinConfig.Current.GetItems))
        {
            var thing = UserModel.Current!.GetSkinStatus(look.id);
            thing.GotSkin(look.index, TrackGotSource.none, newSkin: false);
            thing.CurrSkin = look.index;
        }
    }

    /// <summary>
    /// Sends the events of a day with twelve wins, 8 moves left in each. Boosters are used only
    /// from their unlock level on, and coins are earned but not spent. A list that asks for a
    /// locked booster or for spent coins therefore stays unfinished and fails the calling test.
    /// </summary>
    private static void PlayForADay()
    {
        var level = PlayerData.GetLevel();
        GlobalEventObserver.InvokeChangeCoinEvent(5000);
        foreach (var gems in new[] { 40, -40 }) GlobalEventObserver.InvokeChangeGemEvent(gems);
        for (var i = 0; i < 12; i++)
        {
            foreach (var type in Enum.GetValues<HeadStartBoosterType>().Where(type => level >= BoosterUtility.GetHeadStartUnlockLevel((int)type)))
                GlobalEventObserver.InvokeUseHeadStartBoosterEvent(type);
            foreach (var type in Enum.GetValues<BoosterType>().Where(type => level >= BoosterUtility.GetIngameUnlockLevel(type)))
                GlobalEventObserver.InvokeUseIngameBoosterEvent(BoosterWords.Of(type)?.CashItem ?? CashItem.None);
            GlobalEventObserver.InvokeRocketEvent(isSideways: true);
            GlobalEventObserver.InvokeFinishLevelEvent(true, 8);
        }
    }

    /// <summary>
    /// Replaces the player's characters with all those of the table, each with all chapters and
    /// three variants of every piece. The last chapter and the last character become the current
    /// ones, so an empty table or a character without chapters would throw.
    /// </summary>
    private static void OwnAllClothes(PlayerDressupData clothes)
    {
        clothes.characters =
        [
            .. CharacterDataTable.Instance!.data.Select(static character => new UnlockedCharacterData
            {
                id = character.id,
                currentId = character.chapters[^1].id,
                chapters =
                [
                    .. character.chapters.Select(static chapter => new UnlockedChapterData
                    {
                        id = chapter.id,
                        items = [.. ChapterData.Load(chapter)!.taskData.Select(static piece => new UnlockedItemData { id = piece.primary.taskId, variantUnlockedBits = 0b111 })],
                    }),
                ],
            }),
        ];
        clothes.currentId = clothes.characters[^1].id;
    }

    /// <summary>
    /// Stands for a running level. The test of the new day needs its presence only, so it has no
    /// goals and its methods do nothing.
    /// </summary>
    private sealed class Playing : ILevelEngine
    {
        public IReadOnlyList<LevelGoal> Goals => [];
        public int WinBonus => 0;
        public void AddMoves(int count) { }
        public bool TakeHeadStart(HeadStartBoosterType type) => true;
    }

    /// <summary>
    /// Makes a new array in slot order, so a result kept from before a replacement or a restart
    /// does not change with the list.
    /// </summary>
    private static string[] Names() => [.. Data.allQuest.Select(static quest => quest.GetConfig()!.Name)];

    /// <summary>
    /// Creates and opens a quest apart from the day's list, so that its target is known and its
    /// count follows from the events the test sends. The cast throws for a config whose quest does
    /// not count.
    /// </summary>
    private static ICountingQuest Begin(QuestConfig config)
    {
        var quest = config.CreateQuestInstance();
        quest.Open();
        return (ICountingQuest)quest;
    }
}
