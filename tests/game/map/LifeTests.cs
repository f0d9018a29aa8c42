/*
 * Tests what goes on in the house and on the island besides tasks and lessons: talks, walks,
 * knocks, lamps, names, the ice-cream car and the wishing tree. A few tests check a single method
 * without a map; the others open one with Enter or EnterIsland, then call its objects, send events
 * or push input. Effects are spread over time, so Steps must run before they are checked; 60 steps
 * make a second. Where the moment is not known, Await or a loop with a limit waits for it.
 */
using Popup;
using Velvet.HomeMap;
using Velvet.Sessions;

namespace Velvet.Tests.Map;

public sealed class LifeTests : MapTest
{
    private const int WholeHouse = 32;

    /// <summary>
    /// A 0 in clickCounts opens a range between its neighbours, and one with no upper end when it
    /// comes last. So 3, 0, 7 takes 3 to 7, and 5, 0 takes 5 and 90 but not 4. The pair 2, 4 has no
    /// 0 and leaves out 3, while a lone 0 takes 1 as well as 50.
    /// </summary>
    [Theory]
    [InlineData(new[] { 3, 0, 7 }, new[] { 3, 4, 7 }, new[] { 1, 2, 8 })]
    [InlineData(new[] { 5, 0 }, new[] { 5, 90 }, new[] { 4 })]
    [InlineData(new[] { 2, 4 }, new[] { 2, 4 }, new[] { 1, 3, 5 })]
    [InlineData(new[] { 0 }, new[] { 1, 50 }, new int[0])]
    public void RunsOfTouchesCountWhatLiesBetween(int[] counts, int[] met, int[] missed)
    {
        var item = new ClickFeedbackItem { id = "", objId = "", clickCounts = [.. counts] };
        Assert.All(met, count => Assert.True(item.IsInClickCountArr(count)));
        Assert.All(missed, count => Assert.False(item.IsInClickCountArr(count)));
    }

    /// <summary>
    /// Clean drops angle brackets, control characters and blanks at the ends, which may leave
    /// nothing at all. Of the long name 11 characters remain, with no blank behind them.
    /// </summary>
    [Theory]
    [InlineData("  Mitzi \t", "Mitzi")]
    [InlineData("<P0>", "P0")]
    [InlineData("\n \u0007", "")]
    [InlineData("A name that fits nowhere", "A name that")]
    public void NamesFitOnACollar(string typed, string name) => Assert.Equal(name, InputNameBox.Clean(typed));

    [Fact]
    public void WhatIsSaidInPassingMakesRoomForAMessage()
    {
        Enter(1);
        var talks = Await(static () => Map.IsQuiet ? World.First<PassingTalks>() : null);
        // Ends whatever is being said by itself, so that the line given next is the one the bubble
        // shows.
        talks.Stop();
        talks.Say(new SceneObject("Bird"), "How nice of you to come by, with all those crumbs!");
        Steps(30);
        // The same object is looked at throughout: the message may hide the bubble, but must not
        // end the talk, which is seen again once the message has gone.
        var said = World.First<SpeechBubble>()!.content;
        Assert.True(said.Active);
        PopupUtility.OpenPopupLiteMessage("Too few stars!");
        Steps(40);
        Assert.False(said.Active);
        Steps(150);
        Assert.True(said.Active);
    }

    [Fact]
    public void WordsAreNotSeenWhileWhoSaysThemGoesToAnotherRoom()
    {
        Enter(1);
        var talks = Await(static () => Map.IsQuiet ? World.First<PassingTalks>() : null);
        var person = Await(static () => MapPeople.Current!.All.FirstOrDefault());
        talks.Stop();
        talks.Say(person, "How nice of you to come by, with all those crumbs!");
        Steps(30);
        var said = World.First<SpeechBubble>()!.content;
        Assert.True(said.Active);
        // Vanishing must hide the words without ending them, since they have to be there again
        // when the same person appears.
        person.Vanish();
        Steps(20);
        Assert.False(said.Active);
        person.Appear(person.Movement.Ways!, Vector2.Zero);
        Steps(20);
        Assert.True(said.Active);
    }

    [Fact]
    public void WhoeverStaysInAPlaceFallsSilent()
    {
        Prepare();
        // GetTalkId is no plain lookup, for its calls add up. The first must give a line, the next
        // two are left unchecked, and the 300 after them must give null. The mannequin still gets
        // a line from the same person, so the silence belongs to the place.
        Assert.NotNull(TalkConfig.Current.GetTalkId("C1", "look", "EntranceMirror"));
        for (var i = 0; i < 2; i++) TalkConfig.Current.GetTalkId("C1", "look", "EntranceMirror");
        for (var i = 0; i < 300; i++) Assert.Null(TalkConfig.Current.GetTalkId("C1", "look", "EntranceMirror"));
        Assert.NotNull(TalkConfig.Current.GetTalkId("C1", "look", "AtticMannequin"));
    }

    [Fact]
    public void VisitsAddUpAndBadRowsCostOnlyThemselves()
    {
        var model = new WishingTreeModel();
        // The second row lacks visitsAdd and the third has the unknown type 7. Both are passed
        // over, so the house keeps its 9 and the good row behind them is still read.
        model.DeserializeFromJson(
            JxJSON.Deserialize("""[{"type":1,"visits":9,"visitsAdd":0},{"type":1,"visits":2},{"type":7,"visits":3},{"type":2,"visits":4,"visitsAdd":1}]"""),
            UserDataDeserializeType.Local);
        Assert.Equal((9, 4), (model.GetVisitsNum(WishingTreeModel.WishTreeType.House), model.GetVisitsNum(WishingTreeModel.WishTreeType.Island)));
        // The reply says 12 where 9 were known. The 3 added visits come from that difference,
        // although the reply itself gives 0 for them, and 9 stays as the last count.
        model.GetVisitsInfoResult(JxJSON.Deserialize("""{"visitsInfo":[{"type":1,"visits":12,"visitsAdd":0}]}""")!);
        Assert.Equal(3, model.GetVisitsAddNum(WishingTreeModel.WishTreeType.House));
        Assert.Equal(9, model.LastWishingTreeTapsCount(WishingTreeModel.WishTreeType.House));
    }

    [Fact]
    public void AHuntHidesSevenEggsElsewhereAndRemembersWhatWasFound()
    {
        Enter(WholeHouse);
        var eggs = MapEggManager.instance!;
        eggs.Refresh();
        var first = eggs.CurrentEggPoints.Keys.ToList();
        Assert.Equal((4, 3), (first.Count(static egg => egg.Name.Contains("_e_")), first.Count(static egg => egg.Name.Contains("_h_"))));
        Preferences.SetText(MapEggManager.prefsKey, "3|5_|99|x|7");
        eggs.Deserialize();
        // The value tells whether an egg still waits, so 5 with its mark gives false. The entries
        // 99 and x fit no egg and are dropped, which leaves 3, 5 and 7 in the order of the list.
        Assert.Equal([true, false, true], eggs.CurrentEggPoints.Values);
        // What still waits there is left out, also after a restart.
        eggs.Refresh();
        Assert.DoesNotContain(eggs.EggPoints[3], eggs.CurrentEggPoints.Keys);
        Assert.Equal(7, eggs.CurrentEggPoints.Count);
    }

    [Fact]
    public void EveryTalkComesToItsEndByTouchesAlone()
    {
        Enter(0);
        var talk = Closeup.Current!;
        var ends = 0;
        talk.Hided += () => ends++;
        talk.ShowById("EntranceOpenDoor-s1");
        // One touch in every step, and no other help. The limit of 6000 makes a talk that does not
        // end fail the test instead of hanging it.
        for (var i = 0; i < 6000 && ends == 0; i++)
        {
            talk.OnClick();
            Steps(1);
        }
        Assert.Equal(1, ends);
        talk.ShowById("there is no such line");
        // An id that is not known raises Hided at once, before any step, so that whoever waits for
        // the end of the talk can go on.
        Assert.Equal(2, ends);
        Steps(60);
        Assert.False(talk.content.Active);
    }

    [Fact]
    public void TheGhostSpeaksUnderTheNameOfThePlayer()
    {
        Enter(0);
        User.SetObjectName("P0", "Mila");
        Closeup.Current!.ShowById("EntranceOpenDoor-e3");
        Steps(60);
        Assert.Contains(World.All<Label>(), static label => label.Text == "Mila" && label.Owner.ActiveInScene);
    }

    [Fact]
    public void TheGhostIsAskedForANameAtTheEndOfATask()
    {
        Enter(25);
        Steps(120);
        Assert.True(Map.Tasks.ShowEnd("T_BedroomCleanWishtree"));
        // Touches its way through the closing talk until the box appears. If it does not come
        // within 3000 steps, the exception below says so.
        for (var i = 0; i < 3000 && World.First<InputNameBox>() is null; i++)
        {
            Closeup.Current!.OnClick();
            Steps(1);
        }
        var box = World.First<InputNameBox>() ?? throw new InvalidOperationException("Nobody asks for a name");
        Steps(90);
        // A click with nothing typed must leave the box open, as there is no name to store yet.
        box.OnClick();
        Steps(60);
        Assert.NotNull(World.First<InputNameBox>());
        // The blanks around the name are typed on purpose: they must be gone from what is stored.
        foreach (var stroke in new InputEvent[] { new(InputKind.Text, Text: " Mila "), new(InputKind.Key, Key: Key.Enter) }) Pointer.Push(stroke);
        Steps(60);
        Assert.Null(World.First<InputNameBox>());
        Assert.Equal("Mila", User.GetObjectName("P0"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void EscapeLeavesANameAsItWas(bool isNamed)
    {
        Enter(25);
        Steps(120);
        if (isNamed) User.SetObjectName("C4", "Mitzi");
        var before = User.GetObjectName("C4");
        PopupPanelManager.Show<InputNameBox>("C4");
        Steps(90);
        foreach (var stroke in new InputEvent[] { new(InputKind.Text, Text: "ou"), new(InputKind.Key, Key: Key.Escape) }) Pointer.Push(stroke);
        Steps(60);
        Assert.Null(World.First<InputNameBox>());
        // HasObjectName is compared too, because GetObjectName may answer even when no name was
        // given. A default stored as if it had been chosen would otherwise go unnoticed.
        Assert.Equal((before, isNamed), (User.GetObjectName("C4"), User.HasObjectName("C4")));
    }

    [Fact]
    public void PeopleReachEveryPlaceOfTheHouseWithoutWalkingThroughThings()
    {
        Enter(WholeHouse);
        foreach (var floor in MapFloor.All)
        {
            var ways = new FloorWays(floor);
            var places = MapPlaces.In(floor.Area).Select(ways.Before).ToList();
            foreach (var from in places)
            {
                foreach (var to in places)
                {
                    var way = ways.Find(from, to).ToList();
                    // The pairs include each place with itself, so even then the way must hold at
                    // least its goal; an empty one would throw here.
                    Assert.Equal(to, way[^1]);
                    // Nearest gives a point back unchanged if one can stand there, so a corner
                    // that it moves would lie inside something. What is checked are the corners,
                    // not the lines between them.
                    Assert.All(way, corner => Assert.Equal(corner, ways.Nearest(corner)));
                }
            }
        }
    }

    [Fact]
    public void WhoIsCalledBetweenTwoRoomsIsSeenAgain()
    {
        Enter(WholeHouse);
        Steps(60);
        // Takes somebody who is already on the floor of his spot, so that the thing built next is
        // one in his own room.
        var person = MapPeople.Current!.All.First(static one => one.Movement.Ways == one.Spot!.Ways);
        var task = Map.Find(person.Spot!.Thing.Id)!.MapObjectItem!.activeTasks[^1][0];
        person.Vanish();
        // After 30 steps he is out of sight and between two rooms when the event calls him back.
        // He must not stay faded, which the strength of his shadow shows.
        Steps(30);
        EventManager.ExecuteEvent(MapScreen.ThingsBuiltEvent, task);
        Steps(60);
        Assert.All(MapPeople.Current.All.Where(one => one.Movement.Ways == person.Movement.Ways), static one => Assert.True(one.Shadow.Color.A > 0.2f, one.Who.Id));
    }

    /// <summary>All come running to what is new: at first some are still in other rooms, then they stand there.</summary>
    [Theory]
    [InlineData("AtticMannequin", 120)]
    [InlineData("EntranceCoatStand", 120)]
    [InlineData("KitchenStove", 2)]
    [InlineData("BedroomBed", 90)]
    public void NobodyStandsBeforeWhatIsBeingChosen(string id, int steps)
    {
        Enter(WholeHouse);
        Steps(60);
        var place = MapPlaces.Of(id)!;
        EventManager.ExecuteEvent(MapScreen.ThingsBuiltEvent, Map.Find(id)!.MapObjectItem!.activeTasks[^1][0]);
        // The number of steps decides how far people have come when the choosing begins: after 2
        // they have hardly set out, after 120 they may already stand before the thing.
        Steps(steps);
        EventManager.ExecuteEvent(SkinCustomizePanel.UpdateEditerSkinEvent, id, SkinCustomizePanelEntry.LongPress);
        Steps(600);
        var people = MapPeople.Current!.All.Where(person => person.Movement.Ways!.Area == place.Area).Select(static person => person.Transform.LocalPosition.XY).ToList();
        // Compares sideways distance alone: nobody in the room may be within half the thing's
        // width of its foot.
        Assert.DoesNotContain(people, person => MathF.Abs(person.X - place.Foot.X) < place.Hit.Width / 2);
        // Each person must find just himself within 0.3, so no two stand in one spot.
        Assert.All(people, person => Assert.Single(people, other => (other - person).Length < 0.3f));
    }

    [Fact]
    public void CustomersQueueTakeTheirIceAndGoHome()
    {
        Enter(WholeHouse);
        var car = IcecreamCar.instance ?? throw new InvalidOperationException("There is no car");
        car.Owner.Active = true;
        Steps(2);
        car.RefreshCustomer(3);
        Assert.Single(car.GetFreezeCuststoms());
        Assert.NotNull(car.GetWaitCuststom());
        // The list holds one entry at once and has to gain one for each of the three customers,
        // which makes four. It has 3600 steps for that.
        for (var i = 0; i < 60 * 60 && car.GetFreezeCuststoms().Count < 4; i++) Steps(1);
        Assert.Equal(4, car.GetFreezeCuststoms().Count);
    }

    /// <summary>What he said ends, or nobody else could say anything.</summary>
    [Fact]
    public void WhoGoesHomeWithHisIceSilencesNobody()
    {
        Enter(WholeHouse);
        var talks = Await(static () => Map.IsQuiet ? World.First<PassingTalks>() : null);
        var car = IcecreamCar.instance!;
        car.Owner.Active = true;
        Steps(2);
        car.RefreshCustomer(1);
        var customer = car.GetWaitCuststom()!;
        talks.Stop();
        talks.Say(customer.Head, "One scoop!");
        // Sends him off in the middle of his line. The check below goes by his head as the target,
        // so what others say in the meantime does not disturb it.
        customer.Reset();
        Steps(300);
        Assert.DoesNotContain(World.All<SpeechBubble>(), said => said.IsActive && said.target == customer.Head);
    }

    [Fact]
    public void TheCarMakesOneIceForEachCustomer()
    {
        Enter(WholeHouse);
        var car = IcecreamCar.instance!;
        car.Owner.Active = true;
        Steps(2);
        car.RefreshCustomer(1);
        var customer = car.GetWaitCuststom()!;
        // Stops at the first step in which the customer no longer waits. The car is thus looked at
        // in that very moment, when a second ice begun for the same customer would still show.
        for (var i = 0; i < 600 && customer.GetState() == IcecreamCarCustomer.ECustomerState.Wait; i++) Steps(1);
        Assert.Equal(IcecreamCarCustomer.ECustomerState.Gohome, customer.GetState());
        Assert.False(car.IceCreamDoing);
    }

    [Fact]
    public void LampsStayOffWhenATaskChanges()
    {
        Enter(WholeHouse);
        Steps(60);
        var lamp = Map.Find("LivingRoomFloorLamp")!;
        Assert.True(IsLit());
        lamp.OnClick();
        Steps(120);
        Assert.False(IsLit());
        // The event makes the map take note of a changed task, and that must not light a lamp that
        // was switched off by hand.
        User.GetTaskInfo(TaskConfig.Current.items.Keys.Last()).SetStatus(TaskStatus.Finish, triggerEvent: true);
        Steps(120);
        Assert.False(IsLit());

        // Goes through CurrSkin on each call, so the answer is right even if the lamp has been
        // given another skin object.
        bool IsLit() => lamp.CurrSkin!.GetBelow<LivingSprite>()!.IsLit;
    }

    [Fact]
    public void WhoKnocksOftenEnoughSeesOneSceneOverTheThing()
    {
        Enter(WholeHouse);
        Steps(60);
        // A knock without a figure has no scene to show, so those are left out; three of the
        // others are tried.
        foreach (var knock in Knock.All.Values.Where(static knock => knock.Figure.Length > 0).Take(3))
        {
            var thing = Map.Find("EntranceDoor")!;
            knock.Play(thing);
            // Played twice with no step between: Assert.Single fails if the second call adds a
            // scene of its own beside the first.
            knock.Play(thing);
            var scene = Assert.Single(thing.Owner.Transform.Children.ToArray(), static child => child.Owner.Name == "Scene").Owner;
            Assert.True(scene.Get<MeshRenderer>()!.SortingOrder > MapPlaces.Of(thing.id)!.Order);
            Steps(200);
            Assert.Null(thing.Owner.Find("Scene"));
        }
    }

    [Fact]
    public void ALightThatFlickersAgainAndAgainIsAsBrightAsBefore()
    {
        Enter(WholeHouse);
        Steps(60);
        var lamp = Map.Find("BedroomNightLamp")!;
        var light = lamp.CurrSkin!.GetBelow<LivingSprite>()!;
        var usual = light.Color;
        foreach (var knock in Knock.All.Values.Where(static knock => knock.Flickers))
        {
            for (var i = 0; i < 5; i++)
            {
                knock.Play(lamp);
                // The flickers start 7 steps apart and so run into one another. If one took the
                // colour it finds for the usual one, the lamp would stay changed afterwards; 300
                // steps later the colour must be exactly the old one.
                Steps(7);
            }
            Steps(300);
            Assert.Equal(usual, light.Color);
        }
    }

    /// <summary>Its lock may still burst by itself when somebody asks for an animation: the end of that burst is not the one to tell.</summary>
    [Fact]
    public void TheIconOfAMapTellsOfNoAnimationButItsCallers()
    {
        Enter(WholeHouse);
        Steps(120);
        var ends = 0;
        var time = World.First<WorldMapPointIcon>()!.ShowAnim(WorldMapPointIcon.AnimType.Activing, () => ends++, delayTime: 0.5f);
        // ShowAnim gives its time in seconds, hence the 60. By then a burst of the lock could have
        // ended, yet nothing may have been reported; the caller's own end must come within the
        // next 60 steps, and once.
        Steps((int)(time * 60));
        Assert.Equal(0, ends);
        Steps(60);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void TheMarkComesBackForEachNewTask()
    {
        Enter(1);
        var home = World.First<ButtonHome>()!;
        // The two rounds differ in how the mark goes: in the first the list is opened, in the
        // second the stars are spent. The second also shows that the mark can return after it has
        // left.
        for (var i = 0; i < 2; i++)
        {
            (User.NewTaskAvailable, User.StarInfo.Base) = (true, 99);
            Steps(200);
            Assert.Equal("still", Playing());
            // The list is opened, or the stars are spent.
            if (i == 0) home.OnClick();
            else User.StarInfo.Base = 0;
            Steps(60);
            Assert.Equal("out", Playing());
        }

        // Gives the animation on track 0, or null if none is playing.
        string? Playing() => home.caution.AnimationState!.GetCurrent(0)?.Animation.Name;
    }

    [Fact]
    public void WhoAsksTooSoonForATaskAgainAndAgainLeavesPlayInItsPlace()
    {
        Enter(1);
        Steps(300);
        User.StarInfo.Base = 0;
        var task = TaskConfig.Current.items.Keys.First(static id => User.GetTaskInfo(id).Status == TaskStatus.Active);
        var (play, place) = (Map.Main.buttonPlay.Rect, Map.Main.buttonPlay.Rect.AnchoredPosition);
        Map.Tasks.Begin(task);
        // After 8 steps the button is still away from its place. The second call comes in that
        // moment, and if it took the place it finds for the right one, the button would not return
        // to where it was.
        Steps(8);
        Assert.NotEqual(place, play.AnchoredPosition);
        Map.Tasks.Begin(task);
        Steps(60);
        Assert.Equal(place, play.AnchoredPosition);
    }

    [Fact]
    public void PeopleStrollWhereEveryPlaceIsTaken()
    {
        EnterIsland();
        var people = MapPeople.Current!.All.ToList();
        // ConvertAll copies the spots into a list of its own, so it keeps the old ones while
        // people move.
        var before = people.ConvertAll(static person => person.Spot);
        Steps(1800);
        Assert.NotEqual(before, people.ConvertAll(static person => person.Spot));
        // Nobody may share a spot. As Distinct counts null once, two people without a spot would
        // fail here as well.
        Assert.Equal(people.Count, people.Select(static person => person.Spot).Distinct().Count());
    }

    [Fact]
    public void WhoeverWalksOnTheBeachLeavesAPrintOfEachFoot()
    {
        EnterIsland();
        Assert.Empty(Prints());
        var walker = MapPeople.Current!.All.First(static person => !person.Who.IsCat);
        var goal = new SceneObject("Goal", new Transform { LocalPosition = walker.Transform.LocalPosition + new Vector3(2, -0.5f, 0) });
        walker.Transform.Parent!.Owner.Add(goal);
        // Without plans and ways nothing else leads him, and he walks to the goal that was put
        // beside him.
        walker.Plans.Clear();
        walker.Movement.Ways = null;
        walker.Movement.MoveTo(goal.Transform);
        Steps(90);
        // Prints of the two feet are mirrored, so the sign of the scale tells them apart, and both
        // signs must occur.
        var sides = Prints().Select(static print => MathF.Sign(print.Transform.LocalScale.X)).ToList();
        Assert.InRange(sides.Count, 2, 20);
        Assert.Equal(2, sides.Distinct().Count());
        var first = Prints().First();
        Steps(300);
        // First has returned an object, so the reference itself is not null. The comparison with
        // == is true once that object is destroyed, which a test with "is null" would not notice.
        Assert.True(first == null);

        static IEnumerable<SceneObject> Prints() => World.All<Velvet.Skeletons.MySkeletonAnimation>()
            .Select(static figure => figure.Owner)
            .Where(static item => item.Name == "Footprint");
    }

    private static void EnterIsland()
    {
        PlayerData.current = new() { mainLevel = HomeScene.FirstLevelOfMap };
        Prepare();
        // The tasks are finished and the map is chosen before Begin, so that it opens on the
        // island with its things already built.
        foreach (var id in TaskConfig.Current.items.Keys.Take(40)) User.GetTaskInfo(id).SetStatus(TaskStatus.Finish, triggerEvent: true);
        User.CurrentMap = MapType.Island;
        Begin();
        Steps(120);
    }
}
