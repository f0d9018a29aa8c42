/*
 * Checks when a lesson opens, which touch or hold completes it and what comes after it. The lesson
 * that runs is found in TutorialManager_N.Current.TutorialN, which is null while there is none.
 * Where a test needs its own player, it sets the data between Prepare and Begin, because Begin
 * starts the map with what is there. AwaitHoldLesson brings the map to the lesson at the door, and
 * NewLessons puts made-up lessons in place of the map's own.
 */
using Velvet.Extras;
using Velvet.HomeMap;
using Velvet.Sessions;

namespace Velvet.Tests.Map;

public sealed class LessonTests : MapTest
{
    [Fact]
    public void TheFirstTaskIsTaughtOnce()
    {
        PlayerData.current = new();
        Prepare();
        User.StarInfo.Base = 5;
        Begin();
        var lesson = Await(static () => TutorialManager_N.Current!.TutorialN);
        Assert.Equal(("1.FirstStar", 1), (lesson.Owner.Name, lesson.Id));
        Assert.Equal("Task", lesson.ClickTarget!.Name);
        // This touch comes in the same step in which the lesson is found, and must not count; the
        // same touch 30 steps later does.
        Touch(lesson.ClickTarget);
        Assert.False(User.IsCompletedTutorialId(1), "a touch that comes at once was not meant");
        Steps(30);
        Touch(lesson.ClickTarget);
        Steps(2);
        Assert.True(User.IsCompletedTutorialId(1));
        Assert.NotNull(World.Find("UI/Hud/Next task/Task"));
        Assert.Null(TutorialManager_N.Current!.TutorialN);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(26, 0, true)]
    [InlineData(27, 0, false)]
    [InlineData(26, int.MaxValue, false)]
    public void WhoHasNoStarsIsSentToPlayWhereTheNextWinBringsSomeForWhatIsNotBuilt(int level, int built, bool isSent)
    {
        PlayerData.current = new() { match3Data = { level = level } };
        Prepare();
        // Take(0) leaves all tasks open, while int.MaxValue reaches every one, so that nothing
        // remains to spend stars on. No events are needed, as the map has not begun.
        foreach (var id in TaskConfig.Current.items.Keys.Take(built)) User.GetTaskInfo(id).SetStatus(TaskStatus.Finish, triggerEvent: false);
        Begin();
        Steps(120);
        // Without a lesson the name is null, so a row with false demands that no lesson runs at
        // all, not just that it is another one.
        Assert.Equal(isSent ? "2.MoreStars" : null, TutorialManager_N.Current!.TutorialN?.Owner.Name);
    }

    [Fact]
    public void WhoTapsOnAfterATalkStillSeesTheLessonBehindIt()
    {
        var place = new Vector2(540, 1200);
        Enter(1);
        Steps(120);
        Tap(place, steps: 10);
        // Asks for the choice of looks by its event, as if the door had been held, so no real hold
        // is needed here.
        EventManager.ExecuteEvent(SkinCustomizePanel.UpdateEditerSkinEvent, "EntranceDoor", SkinCustomizePanelEntry.LongPress);
        Until(static () => TutorialManager_N.Current!.TutorialN != null);
        // Three taps with 10 steps each are over too soon to count, and the lesson stays. The next
        // three, made after it has been up for a while, complete it.
        for (var taps = 0; taps < 3; taps++) Tap(place, steps: 10);
        Assert.Equal("3.Looks", TutorialManager_N.Current!.TutorialN?.Owner.Name);
        for (var taps = 0; taps < 3; taps++) Tap(place, steps: 10);
        Assert.True(User.IsCompletedTutorialId(3));
    }

    [Fact]
    public void WhoHoldsTheDoorAsHeIsToldChoosesItsLook()
    {
        var place = AwaitHoldLesson();
        Pointer.Push(new(InputKind.Down, place));
        Until(static () => SkinCustomizePanel.Current!.IsShow);
        // The finger stays down for another 60 steps after the panel has opened. Its release must
        // neither close the panel nor leave the door pressed.
        Steps(60);
        Pointer.Push(new(InputKind.Up, place));
        Steps(2);
        Assert.Equal((true, true, false), (SkinCustomizePanel.Current!.IsShow, User.IsCompletedTutorialId(4), Map.Find("EntranceDoor")!.IsPress()));
    }

    [Fact]
    public void WhoLetsTheDoorGoTooEarlyIsStillTold()
    {
        var place = AwaitHoldLesson();
        Steps(90);
        Pointer.Push(new(InputKind.Down, place));
        // A hold of 30 steps is too short for the door, so the lesson is still there afterwards.
        Steps(30);
        Pointer.Push(new(InputKind.Up, place));
        Steps(30);
        Assert.Equal("4.Hold", TutorialManager_N.Current!.TutorialN?.Owner.Name);
        // A short tap now completes the lesson although the door was not held long enough, so a
        // player who cannot manage the hold can still go on.
        Tap(place, steps: 2);
        Assert.True(User.IsCompletedTutorialId(4));
    }

    [Fact]
    public void OnlyTheFirstLessonThatMayBeginDoes()
    {
        Templates.Register("Tutorials/90.A", static () => new("90.A", new RectTransform()) { new Tutorial_N { readyTutorialName = "91.B" } });
        Templates.Register("Tutorials/91.B", static () => new("91.B", new RectTransform()) { new Tutorial_N() });
        Enter(1);
        var shown = new TutorialManagerEventInfo(TutorialManagerTiggerEventType.UIViewShowDone, "MailBox");
        // The map's own manager is destroyed and given a step to go, so that Current is the one
        // from NewLessons when the event is sent.
        World.Destroy(TutorialManager_N.Current!.Owner);
        Steps(1);
        Scenes.ComeToLife(() => NewLessons(shown));
        EventManager.ExecuteEvent("UI_VIEW_SHOW_FINISHED", "MailBox");
        // The one event both opens 90.A and completes id 7, and it does so at once, with no step
        // between.
        Assert.Equal(("90.A", true), (TutorialManager_N.Current!.TutorialN!.Owner.Name, User.IsCompletedTutorialId(7)));
        // Nothing is named to be touched, so a touch of the lesson itself goes on to the next.
        Touch(TutorialManager_N.Current.TutorialN.Owner);
        // 90.A names 91.B as its readyTutorialName, so its end opens 91.B, whose own trigger had
        // been passed over.
        Assert.Equal(("91.B", "90.A"), (TutorialManager_N.Current.TutorialN!.Owner.Name, TutorialManager_N.Current.LastTutorialId));
    }

    [Fact]
    public void ALessonThatLiftsItsTargetGivesItsPresentAtTheEnd()
    {
        Enter(1);
        var lesson = new Tutorial_N { _target = new SceneObject("Tree") { new TutorialedObj() } };
        _ = new SceneObject("92.C", new RectTransform()) { lesson, new SceneObject(Tutorial_N.FinishProjectEvents) { new ProjectUserModelAddCashEvent { num = 7 } } };
        lesson.Play();
        // Read after Play, so that anything given at the start is left out and the 7 can come from
        // Stop alone.
        var coins = User.Cash;
        lesson.Stop();
        Assert.Equal(coins + 7, User.Cash);
    }

    [Fact]
    public void WhatIsLiftedGoesBackToItsLayer()
    {
        // The group of A begins switched off and with values of its own, so the end of the lesson
        // has three things to put back.
        var own = new SortingGroup { SortingLayer = 1, SortingOrder = 4, Enabled = false };
        var (withGroup, without) = (new SceneObject("A") { own, new TutorialedObj() }, new SceneObject("B") { new TutorialedObj() });
        foreach (var item in new[] { withGroup, without }) item.Get<TutorialedObj>()!.Begin();
        Assert.Equal((SortingLayers.Find("Tutor"), 0, true), (own.SortingLayer, own.SortingOrder, own.Enabled));
        Assert.NotNull(without.Get<SortingGroup>());
        foreach (var item in new[] { withGroup, without }) item.Get<TutorialedObj>()!.End();
        Assert.Equal((1, 4, false), (own.SortingLayer, own.SortingOrder, own.Enabled));
        // B had no group, got one for the time of the lesson and must lose it again, or it would
        // go on being sorted apart.
        Assert.Null(without.Get<SortingGroup>());
    }

    /// <summary>The place of the door that is to be held.</summary>
    private static Vector2 AwaitHoldLesson()
    {
        PlayerData.current = new() { mainLevel = HomeScene.FirstLevelOfMap };
        Prepare();
        User.GetTaskInfo("T_EntranceOpenDoor").SetStatus(TaskStatus.Finish, triggerEvent: true);
        // With the door's task finished and lessons 1 to 3 done before Begin, the lesson about
        // holding is the next in turn.
        foreach (var lesson in new[] { 1, 2, 3 }) User.AddCompletedTutorialId(lesson);
        Begin();
        Until(static () => TutorialManager_N.Current!.TutorialN?.Owner.Name == "4.Hold");
        // The collider's offset is taken from the door to the world and on to the screen, because
        // pointer input is given in screen places.
        var door = Map.Find("EntranceDoor")!.Owner.GetBelow<BoxCollider>()!;
        return Map.Camera.View.WorldToScreen(door.Transform.PointToWorld(door.Offset)).XY;
    }

    /// <summary>
    /// Makes a manager with one id to complete and three triggers for the same event. The first
    /// also asks for a level above 99, which this player lacks. The order of the other two matters:
    /// when the last has its turn, 90.A is already running.
    /// </summary>
    private static void NewLessons(TutorialManagerEventInfo shown)
    {
        var ids = new SceneObject("Ids") { new TutorialId { id = 7, completeEventInfo = shown } };
        var triggers = new SceneObject("Triggers")
        {
            new SceneObject("No")
            {
                new TutorialTrigger { triggerEventInfo = shown, triggerTutorialName = "91.B" },
                new UserModelConditionLevel { level = 99, compareType = CompareType.Greater },
            },
            new SceneObject("Yes") { new TutorialTrigger { triggerEventInfo = shown, triggerTutorialName = "90.A" } },
            new SceneObject("Too late") { new TutorialTrigger { triggerEventInfo = shown, triggerTutorialName = "91.B" } },
        };
        _ = new SceneObject("Lessons", new RectTransform()) { new TutorialManager_N { tutorialIdsHolder = ids, tutorialTriggersHolder = triggers }, ids, triggers };
    }

    /// <summary>
    /// Calls the click handler directly, without a pointer, so it does not test whether something
    /// covers the item. Without a handler nothing happens.
    /// </summary>
    private static void Touch(SceneObject item) => EventTriggerListener.Get(item).onClick?.Invoke(item);
}
