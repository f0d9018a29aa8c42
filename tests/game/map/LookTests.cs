/*
 * Plays the real map and checks how looks of its things are tried, taken, paid for and won, mostly
 * on the entrance door. A typical test enters with the first tasks of the table finished, opens
 * the look panel, touches an item, then confirms or cancels. It compares the look drawn on the
 * map, the looks saved for the user and his coins. Steps let the game run in between, sixty to a
 * second, because panel and tasks answer over time. Two tests walk the tables instead, to prove
 * that each thing with looks can be seen and touched.
 */
using Velvet.HomeMap;
using Velvet.Sessions;

namespace Velvet.Tests.Map;

public sealed class LookTests : MapTest
{
    private const string Door = "EntranceDoor";
    private const int Sea = 3;

    /// <summary>
    /// Fetched anew at each use, so it follows the panel of the running scene even after a restart;
    /// it needs a map that has begun.
    /// </summary>
    private static SkinCustomizePanel Panel => SkinCustomizePanel.Current!;
    /// <summary>
    /// Read from the thing on the map, so it also tells a look that is merely tried, whereas
    /// CurrSkin in the user's skin status is read for a confirmed one.
    /// </summary>
    private static int Shown => Map.Find(Door)!.CurrentSkinIndex;

    [Fact]
    public void ALookIsTriedAtATouchAndTakenBackByTheCross()
    {
        Open();
        var before = Shown;
        Choose(2);
        Assert.Equal((2, true), (Shown, Panel._owned.Active));
        Panel.OnClickCancel();
        Steps(60);
        Assert.Equal((before, false, Coins), (Shown, Panel.IsShow, User.Cash));
        Assert.Empty(User.GetSkinStatus(Door).OwnSkins);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ATaskThatEndsLeavesTheLookThatIsTried()
    {
        Enter(1);
        Steps(120);
        EventManager.ExecuteEvent(SkinCustomizePanel.UpdateEditerSkinEvent, Door, SkinCustomizePanelEntry.LongPress);
        Await(static () => Panel.IsShow ? Panel : null);
        var before = Shown;
        Choose(2);
        // The door wears look 2 without it being confirmed. A map that redrew the door from the
        // saved status when a task ends would turn it back here.
        Finish(TaskConfig.Current.items.Keys.Last());
        Steps(2);
        Assert.Equal(2, Shown);
        Panel.OnClickCancel();
        Await(static () => Map.Tasks.IsBusy ? null : Map);
        Assert.Equal(before, Shown);
    }

    /// <summary>Neither the tasks above nor the looks below cover any of it, whatever its height and place.</summary>
    [Fact]
    public void WhateverHasLooksStandsWholeWhileOneIsChosen()
    {
        Enter(1);
        Steps(120);
        foreach (var thing in AreaConfig.Current.items.SelectMany(static area => MapPlaces.In(area.id)).Where(static place => SkinConfig.Current.CanEdit(place.Id)))
        {
            var view = ChoiceView.Of(thing);
            Map.Camera.LookAt(view.Middle, view.Zoom, 0.01f);
            Panel.Show(thing.Id, allowCancel: true, SkinCustomizePanelEntry.LongPress);
            Steps(60);
            // Pixels grow upwards: the foot must not lie below the top edge of the looks, nor the
            // top above the lower edge of the tasks. With edges at 400 and 1500, a thing from 450
            // to 1450 passes and one from 390 fails.
            var (low, high) = (SeenAt(thing.Hit.Y), SeenAt(thing.Hit.Top));
            var (tasks, looks) = (ScreenPlace.InPixels((RectTransform)Panel.Room.Transform), ScreenPlace.InPixels((RectTransform)Panel.skinInfo.Transform));
            Assert.True(low >= looks.Top && high <= tasks.Y, $"{thing.Id}: {low} to {high} between {looks.Top} and {tasks.Y}");

            float SeenAt(float height) => Map.Camera.View.WorldToScreen(Map.Ground.Transform.PointToWorld(thing.Foot + new Vector2(0, height))).Y;
        }
    }

    /// <summary>Nothing in front of it takes the touches of its middle.</summary>
    [Fact]
    public void WhateverHasLooksCanBeHeld()
    {
        var places = AreaConfig.Current.items.SelectMany(static area => MapPlaces.In(area.id)).ToArray();
        foreach (var thing in places.Where(static place => SkinConfig.Current.CanEdit(place.Id)))
        {
            var middle = thing.Foot + thing.Touch.Position + thing.Touch.Size / 2;
            // Touch rectangles are relative to the foot of their place, so the middle is carried
            // into the other's own space. A middle at (12, 8) and a foot at (10, 5) test the point
            // (2, 3). Places on another map cannot cover it and are left out.
            var inFront = places.Where(other => other.Order > thing.Order && MapOf(other) == MapOf(thing) && other.Touch.Contains(middle - other.Foot));
            Assert.True(!inFront.Any(), $"{thing.Id} lies below {string.Join(", ", inFront.Select(static other => other.Id))}");
        }

        static string? MapOf(MapPlace place) => AreaConfig.Current.items.First(area => area.id == place.Area).MapType;
    }

    /// <summary>
    /// The first task of the table builds the door, so with none finished the same hold of 120
    /// steps must open nothing.
    /// </summary>
    [Theory]
    [InlineData(0, false), InlineData(1, true)]
    public void OnlyWhatIsBuiltCanBeHeld(int tasks, bool opens)
    {
        Enter(tasks);
        Steps(200);
        var door = Map.Find(Door)!;
        door.OnPointerDown(door.Owner);
        Steps(120);
        door.OnPointerUp(door.Owner);
        Assert.Equal(opens, Panel.IsShow);
    }

    [Fact]
    public void TheFirstChoiceIsFreeAndTheNextCosts()
    {
        Open();
        Choose(1);
        Assert.Equal(Texts.Of("map.build.free"), Panel.Badge.Label.Text);
        Panel.OnClickConfirm();
        Steps(60);
        // The map is already there, so this opens the panel without entering again, and the coins
        // and the look from the first confirmation carry over.
        Open();
        Assert.Equal(Texts.Of("map.look.yours"), Panel.Badge.Label.Text);
        Choose(2);
        var price = SkinConfig.Current.GetItem(Door, 2)!.coinCost;
        var looks = 0;
        GlobalEventObserver.DressupUnlockEvent += () => looks++;
        // Trying look 2 marks it as not owned and takes no coins yet; the price falls due at the
        // confirmation.
        Assert.Equal((Coins, false), (User.Cash, Panel._owned.Active));
        Panel.OnClickConfirm();
        // A second confirmation before time goes on must neither take the price again nor announce
        // the look twice.
        Panel.OnClickConfirm();
        Steps(60);
        Assert.Equal((Coins - price, 2), (User.Cash, User.GetSkinStatus(Door).CurrSkin));
        Assert.Equal([1, 2], User.GetSkinStatus(Door).OwnSkins.Order());
        Assert.Equal(1, looks);
    }

    [Fact]
    public void ALookThatWasWonBeforeTheThingWasBuiltIsPlacedForNothing()
    {
        Enter(1);
        // The id joins the thing and the number of the look. Winning look 2 beforehand makes the
        // panel start with it, marked as owned, and confirming it leaves the coins at 1000.
        User.GetSkin($"{Door}_2", default, newSkin: true);
        Panel.Show(Door, allowCancel: false, SkinCustomizePanelEntry.Task);
        Steps(2);
        Assert.Equal((2, true), (Shown, Panel._owned.Active));
        Panel.OnClickConfirm();
        Assert.Equal((Coins, 2), (User.Cash, User.GetSkinStatus(Door).CurrSkin));
    }

    [Fact]
    public void WhatATaskHasBroughtStaysInTheLookThatWasChosen()
    {
        BuildDoor();
        Choose(1);
        Panel.OnClickConfirm();
        Await(static () => Map.Tasks.IsBusy ? null : Map);
        Assert.Equal(1, Shown);
    }

    /// <summary>Only one look is free, so nobody is to choose it without looking.</summary>
    [Fact]
    public void WhoTapsOnAfterATalkTakesNoLook()
    {
        BuildDoor();
        for (var tap = 0; tap < 10; tap++)
        {
            // Ten taps, 18 steps apart, spread over 180 steps and must take nothing. A guard that
            // merely ran out within that time after the panel opened would fail; the tap that
            // counts follows a pause of 90 steps.
            Steps(18);
            Tap(ScreenPlace.InPixels(Panel.Place.Rect).Center);
        }
        Assert.Empty(User.GetSkinStatus(Door).OwnSkins);
        Steps(90);
        Tap(ScreenPlace.InPixels(Panel.Place.Rect).Center);
        Assert.Single(User.GetSkinStatus(Door).OwnSkins);
    }

    [Fact]
    public void ARoomIsCelebratedOnceWithTheLastOfItsThingsThatIsSeen()
    {
        string[] last = ["T_EntranceHangCoats", "T_EntrancePlantFlowers"];
        Enter(5);
        Steps(120);
        User.EndedBuilds.AddRange(last);
        foreach (var task in last) Finish(task);
        // The search also plays: at each step it clicks the closeup on, confirms a look if asked,
        // and starts the next waiting end once the tasks are idle. The box may come only after
        // both ends are shown, which the empty list below proves.
        Await(static () =>
        {
            Closeup.Current!.OnClick();
            if (Panel.IsShow) Panel.OnClickConfirm();
            if (!Map.Tasks.IsBusy && User.EndedBuilds.Count > 0) Map.Tasks.ShowEnd(User.EndedBuilds[0]);
            return World.First<RoomCompeleteBox>();
        });
        Assert.Empty(User.EndedBuilds);

        // Who leaves now is led to the next room later.
        Restart();
        PlayerData.current = new() { mainLevel = HomeScene.FirstLevelOfMap };
        Prepare();
        Begin();
        // The name of the next room has to outlive the restart, and is cleared once the map has
        // led the player there.
        Assert.Equal("Kitchen", User.RoomToShow);
        // Asked again at each step until the map agrees to show the room.
        Await(static () => Map.Tasks.ShowNextRoom() ? Map : null);
        Await(static () => World.Find("Area"));
        Await(static () => Map.Tasks.IsBusy ? null : Map);
        Assert.Equal("", User.RoomToShow);
    }

    [Fact]
    public void WhoHasTooFewCoinsKeepsThemAndTheChoice()
    {
        Open();
        User.ReduceCash(Coins - 1, UseCashSourceType.ChangeSkin, "");
        // No look is owned yet, but this one is not given away as the free first choice: with 1
        // coin left, confirming changes nothing and the panel stays open.
        Choose(Sea);
        Panel.OnClickConfirm();
        Steps(60);
        Assert.Equal((1, true, 0), (User.Cash, Panel.IsShow, User.GetSkinStatus(Door).OwnSkins.Count));
    }

    [Fact]
    public void WhatVisitorsBringIsNotForSale()
    {
        const string Table = "BedroomDressingTable";
        Enter(32);
        // The first pass counts three items, then look 3 is given to the user, so the second pass
        // finds a fourth.
        foreach (var looks in new[] { 3, 4 })
        {
            Panel.Show(Table, allowCancel: true, SkinCustomizePanelEntry.LongPress);
            Assert.Equal(looks, Panel.items.Count(static item => item.Owner.Active));
            User.GetSkin(Table + "_3", default, newSkin: true);
        }
    }

    [Fact]
    public void AThingWithOneLookStandsAtTheFirstPlace()
    {
        Enter(1);
        // Replaces the loaded table after entering and before the panel reads it. The single row
        // has index 2, yet its item must stand at position 0, with a holder position that is a
        // real number.
        SkinConfig.Current.InitSkinConfig(JxJSON.Deserialize("""{"only": {"id": "EntranceDoor", "index": 2, "objs": ["EntranceDoor"]}}"""));
        Panel.Show(Door, allowCancel: true, SkinCustomizePanelEntry.LongPress);
        Steps(2);
        Assert.False(float.IsNaN(Panel.itemsHolder.AnchoredPosition.X));
        Assert.True(Panel.items[0].Owner.Active);
    }

    [Fact]
    public void ThingsOfARoomThatIsBuiltWaitUnderSheets()
    {
        Enter(0);
        Assert.Equal((RoomState.Old, false), (RoomStates.Of("Entrance"), MapLooks.IsHidden("EntranceBench")));
        Finish("T_EntranceOpenDoor");
        // One finished task turns the room into a site: its unbuilt bench is hidden, the built
        // door is not, and the sink of a room where no work has begun stays in view.
        Assert.Equal(
            (RoomState.Site, true, false, false),
            (RoomStates.Of("Entrance"), MapLooks.IsHidden("EntranceBench"), MapLooks.IsHidden(Door), MapLooks.IsHidden("KitchenSink")));
        foreach (var task in TaskConfig.Current.items.Values.Where(static task => task.areaId == "Entrance").ToList()) Finish(task.id);
        Assert.Equal((RoomState.New, false), (RoomStates.Of("Entrance"), MapLooks.IsHidden("EntranceBench")));
        // The last task of the attic builds nothing that could be waited for, and its end is told on the island.
        Finish("T_AtticSailToIsland");
        // The end of this task still waits to be told, and the attic must count as new
        // nevertheless.
        User.EndedBuilds.Add("T_AtticSailToIsland");
        Assert.Equal(RoomState.New, RoomStates.Of("Attic"));
        Steps(200);
        Assert.Empty(Errors);
    }

    /// <summary>Builds the door, and goes on until its look is to be chosen.</summary>
    private static void BuildDoor()
    {
        const string Task = "T_EntranceOpenDoor";
        Enter(0);
        Steps(120);
        User.EndedBuilds.Add(Task);
        Finish(Task);
        Assert.True(Map.Tasks.ShowEnd(Task));
        Await(static () =>
        {
            if (!Panel.IsShow) Closeup.Current!.OnClick();
            return Panel.IsShow ? Panel : null;
        });
    }

    /// <summary>
    /// Sets the status directly, without stars or building time, and raises the event so that the
    /// map hears of it. Tests that need the end shown add the task to EndedBuilds themselves.
    /// </summary>
    private static void Finish(string task) => User.GetTaskInfo(task).SetStatus(TaskStatus.Finish, triggerEvent: true);

    private static void Open()
    {
        // Enters just once per scene, so a second call keeps what the player has bought or spent.
        if (MapScreen.Current is null) Enter(1);
        Panel.Show(Door, allowCancel: true, SkinCustomizePanelEntry.LongPress);
        Steps(2);
    }

    /// <summary>
    /// Takes a position among the items. With the door's full table item 2 is look 2, but a shorter
    /// table can break that match.
    /// </summary>
    private static void Choose(int look) => Panel.items[look].OnClick();

    [Fact]
    public void WhoWinsALookTwiceGetsItsPrice()
    {
        Enter(0);
        var look = new SystemAwardItem(SysteItemType.Skin, "LivingRoomSofa_3", 1);
        User.GetAward(look, TrackGotSource.Edit);
        Assert.Equal((true, Coins), (User.GetSkinStatus("LivingRoomSofa").IsOwnSkin(3), PlayerData.current!.cointCount));
        // Look 3 is owned by now, so the same award is paid out as its coin price on top of the
        // 1000.
        User.GetAward(look, TrackGotSource.Edit);
        Assert.Equal(Coins + SkinConfig.Current.GetItem("LivingRoomSofa_3")!.coinCost, PlayerData.current.cointCount);
    }
}
