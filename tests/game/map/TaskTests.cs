/*
 * Follows tasks on the map from payment to the showing of what was built, together with the list,
 * the bubble, the call of the other map and the gliding camera. Tests set up stars or a task's
 * status, let steps pass and watch what the map shows. Many first wait until the map is quiet, so
 * that greetings do not get in the way. Building time is ended by Builders or by moving the wall
 * clock, not by waiting.
 */
using Velvet.Home;
using Velvet.HomeMap;

namespace Velvet.Tests.Map;

public sealed class TaskTests : MapTest
{
    /// <summary>The last one leads to the island.</summary>
    private const int TasksOfHouse = 32;

    [Fact]
    public void TheListLeavesWhenSomethingInItIsReady()
    {
        Enter(1);
        Await(static () => Map.IsQuiet ? Map : null);
        var task = User.GetTaskInfo(TaskConfig.Current.items.Values.First(static item => item.buildTime > 0).id);
        // The start is set before the status, so whoever hears the event finds a task that has
        // just begun.
        task.SBuildTime = (long)TimeUtil.GetUTCTimestamp();
        task.SetStatus(TaskStatus.Build, triggerEvent: true);
        PopupPanelManager.Show<TaskListBox>();
        Await(static () => World.First<TaskListBox>() is { } list && !list.IsShowingOrHiding() ? list : null);
        // A second passes with the list fully open, proving that it leaves because of the finished
        // task and not by itself.
        Steps(60);
        Assert.NotNull(World.First<TaskListBox>());
        Builders.Finish(User, task.Id);
        Await(static () => World.First<TaskListBox>() is null ? Map : null);
    }

    [Fact]
    public void WhatWasBuiltIsShownHoweverMuchHasGreetedBefore()
    {
        Enter(1);
        // Uses up the greetings until none is left; the ended build must be shown all the same.
        while (Homecoming.Greet(static () => true)) { }
        User.EndedBuilds.Add(TaskConfig.Current.items.Keys.First());
        Await(static () => Map.Tasks.IsBusy ? Map : null);
    }

    /// <summary>Work on the island ends while the player is at the house.</summary>
    [Fact]
    public void TheOtherMapCallsAsSoonAsSomethingIsReadyThere()
    {
        Enter(TasksOfHouse);
        User.StarInfo.AddStar(100, TrackGotSource.none);
        Assert.True(Builders.Begin(User, TaskConfig.Current.GetItem("T_IMEntranceMendPier")!));
        Steps(70);
        Assert.False(IsCalling());
        // Steps alone do not complete the work, so the clock jumps a day; the badge has to notice
        // within the next 70 steps.
        WallClock.Set(WallClock.Now.AddDays(1));
        Steps(70);
        Assert.True(IsCalling());

        static bool IsCalling() => World.Find("Island")!.Find("Badge")!.Active;
    }

    /// <summary>A hand that stops before it lets go throws nothing, and one that comes back holds the map.</summary>
    [Theory]
    [InlineData(30, false)]
    [InlineData(0, true)]
    public void TheMapGlidesOnOnlyWhenItIsThrown(int rest, bool glides)
    {
        Enter(5);
        Await(static () => Map.IsQuiet ? Map : null);
        Map.Camera.LookAt(Vector2.Zero, MapCamera.Nearest, 0.1f);
        Steps(20);
        // The finger goes down at x 500 and moves 10 pixels a step up to 600. Resting 30 steps
        // before letting go takes the speed away, while letting go at once throws the map.
        for (var step = 0; step <= 10; step++)
        {
            Pointer.Push(new(step == 0 ? InputKind.Down : InputKind.Move, new(500 + 10 * step, 1100)));
            Steps(1);
        }
        Steps(rest);
        var held = Map.Camera.Place;
        Pointer.Push(new(InputKind.Up, new(600, 1100)));
        Steps(30);
        Assert.Equal(glides, (Map.Camera.Place - held).Length > 0.05f);
        Pointer.Push(new(InputKind.Down, new(600, 1100)));
        Steps(1);
        // Taken one step after the new touch, from when on the map must stand still even if it was
        // gliding.
        held = Map.Camera.Place;
        Steps(30);
        Assert.Equal(held, Map.Camera.Place);
    }

    [Fact]
    public void WhoHasPaidSeesThatWorkHasBegunBeforeTheNextPriceComes()
    {
        Enter(5);
        User.StarInfo.AddStar(40, TrackGotSource.none);
        Await(static () => Map.IsQuiet ? Map : null);
        var bubble = Map.Tasks.Bubble;
        Map.Tasks.Begin(User.GetTasks(TaskStatus.Active).Find(static id => TaskConfig.Current.GetItem(id)!.buildTime > 0)!);
        // However long the player taps on, here at the sky.
        for (var tap = 0; tap < 20; tap++)
        {
            Tap(new(Screen.Width * 0.75f, Screen.Height - 200));
            Steps(30);
        }
        Await(() => bubble.Face.Active ? Map : null);
        // The face comes back first without a star, to show the work, and the star with the next
        // price has to follow later.
        Assert.False(bubble.Star.Item.Active);
        Await(() => bubble.Star.Item.Active ? Map : null);
    }

    /// <summary>When it is built, the bubble of the next one may come where he taps.</summary>
    [Fact]
    public void WhoTapsOnAtATaskPaysForNoOther()
    {
        const int Stars = 40;
        Enter(3);
        User.StarInfo.AddStar(Stars, TrackGotSource.none);
        var face = Await(static () => Map.IsQuiet && Map.Tasks.Bubble.Face.Active ? Map.Tasks.Bubble.Face : null);
        Steps(60);
        // The spot is fixed once, after the bubble has had a second to settle, so later taps land
        // there whatever has moved in since.
        var place = ScreenPlace.InPixels((RectTransform)face.Transform).Center;
        for (var tap = 0; tap < 60; tap++)
        {
            Tap(place);
            Steps(30);
        }
        // One task costs 2 of the 40 stars. Sixty taps over half a minute must leave 38, so a
        // second payment would show.
        Assert.Equal(Stars - 2, User.StarInfo.Star);
    }
}
