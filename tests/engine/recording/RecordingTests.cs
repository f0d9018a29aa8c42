/*
 * Checks that input can be written down as text and played back at the same steps, and that
 * scripts can click objects by name, wait for them and try several ways to a goal. Play reads a
 * script, lets the playback and the world step in turn until the playback is over, and returns its
 * fault, or null when all went well. Buttons report the name of their parent to Heard, which shows
 * which of several equally named ones was clicked.
 */
using System.IO;

namespace Velvet.Tests;

public sealed class RecordingTests : UiTest
{
    [Fact]
    public void TheNumberOfAStateKnowsNeitherDrawingNorFolders()
    {
        var effect = new ParticleSystem();
        var field = new InputField { Text = Folders.PlayerData + "/save" };
        _ = new SceneObject("Effect") { effect, field };
        var (before, folder) = (WorldHash.Compute(), Folders.PlayerData);
        _ = effect.Sprite;
        Folders.PlayerData = "/elsewhere";
        field.Text = "/elsewhere/save";
        var after = WorldHash.Compute();
        // Put back before the comparison, so that a failure does not leave the changed folder to
        // other tests.
        Folders.PlayerData = folder;
        Assert.Equal(before, after);
    }

    [Fact]
    public void WhatWasWrittenDownHappensAgainAtTheSameSteps()
    {
        InputEvent[] events =
        [
            new(InputKind.Move, new(0.5f, 1919.25f)), new(InputKind.Down, new(1, 2), Finger: 3), new(InputKind.Wheel, new(0, -1)),
            new(InputKind.Key, Key: Key.Escape), new(InputKind.Text, Text: "a #b\né"),
        ];
        var heard = new List<(long, InputEvent)>();
        var start = Clock.Step;
        Pointer.Heard += happened => heard.Add((Clock.Step - start, happened));
        Assert.Null(Play(string.Join('\n', events.Select(static (happened, i) => Recording.Write(3 * i, happened)))));
        Assert.Equal(events.Select(static (happened, i) => (3L * i, happened)), heard);
    }

    [Fact]
    public void ALineThatCannotBeReadIsNamed() =>
        Assert.Contains("Line 3", Assert.Throws<InvalidDataException>(static () => Recording.Read("# a remark\n5 click Play # and another\n6 jump 1 2")).Message);

    [Fact]
    public void ANamedObjectIsTouchedOnceNothingCoversItAndItStandsStill()
    {
        var shop = new SceneObject("Shop", new RectTransform().Fill());
        Screen.Add(shop);
        // This button has the same name but stands outside the shop, so the path must tell the two
        // apart.
        NewButton("Buy", 200, 500);
        var button = NewButton("Buy", 800, 500);
        shop.Add(button);
        Tween.MoveAnchoredY((RectTransform)button.Transform, 1500, 0.5f);
        var veil = Box("Veil", 540, 960, 1080, 1920);
        // The button comes to rest after 30 steps, but the veil covers it for 60, so the click
        // cannot come sooner.
        veil.Get<Image>()!.CallLater(() => World.Destroy(veil), 1);

        Assert.Null(Play("5 click Shop/Buy\n6 until Veil gone"));
        Assert.Equal(["Shop"], Heard);
        Assert.InRange(Clock.Step, 60, 80);
    }

    [Fact]
    public void WaysAreTriedAgainAndAgainTheFirstBeforeTheOthersUntilTheyLeadToTheGoal()
    {
        var offer = new SceneObject("Offer", new RectTransform().Fill()) { Active = false };
        var board = new SceneObject("Board", new RectTransform().Fill());
        foreach (var place in new[] { board, offer }) Screen.Add(place);
        var (move, buy) = (NewButton("Move", 200, 500), NewButton("Buy", 800, 500));
        board.Add(move);
        offer.Add(buy);
        // After two moves there is an offer; it leads to the goal.
        move.Get<Button>()!.Clicked.Add(() => (board.Active, offer.Active) = (Heard.Count < 2, Heard.Count == 2));
        buy.Get<Button>()!.Clicked.Add(() => Screen.Add(Box("Won", 540, 1500, 100, 100)));
        Assert.Null(Play("5 until Won visible trying click Offer/Buy, click Board/Move"));
        Assert.Equal(["Board", "Board", "Offer"], Heard);
    }

    [Fact]
    public void WhatNeverComesIsToldWithItsLine() =>
        Assert.Equal("\"5 click Shop/Buy\" waits in vain: it is not there", Play("5 click Shop/Buy"));

    /// <summary>Tells the name of what it stands in when it is clicked.</summary>
    private SceneObject NewButton(string name, float x, float y)
    {
        var item = Box(name, x, y, 100, 100);
        // The parent is looked up at the click, so moving the button elsewhere after its making
        // counts.
        item.Add(new Button { Clicked = { () => Heard.Add(item.Transform.Parent!.Owner.Name) } });
        return item;
    }

    private static string? Play(string text)
    {
        var playback = new Playback(Recording.Read(text));
        while (!playback.IsOver)
        {
            // The playback goes first, so its input is there when the world takes the step.
            playback.Step();
            Steps(1);
        }
        return playback.Fault;
    }
}
