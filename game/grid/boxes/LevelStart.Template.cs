/*
 * Builds the window of the box and registers the builder with PopupSystem when the module loads.
 * Build creates the window, then the LevelStart holding the parts it will change later, then wires
 * the clicks and adds the parts in the order they take on the card. Goals, strip and guests start
 * empty; Show fills them through FillContent.
 */
using System.Runtime.CompilerServices;
using Popup;
using static VelvetEngine.RectTransform;

namespace Velvet.GridCore;

public sealed partial class LevelStart
{
    [ModuleInitializer]
    internal static void Register() => PopupSystem.Register(PopupType.PopupLevelStart, Build);

    private static SceneObject Build()
    {
        var play = ButtonLook.Large(Tint.Green) with { Text = TextLook.Title.On(Tint.Green) with { Size = 116 } };
        // Made before the box, because the box takes this window's ribbon as its Title.
        var window = new PopupWindow("LevelStart", width: 960);
        // One prop is made for each entry of Offered, in the same order. LevelStart uses one index
        // for the prop, its type and its choice, so props[1] must stay the Square.
        var box = new LevelStart
        {
            Card = new(),
            Title = window.Ribbon,
            Friends = new(),
            Strip = new("Event", At(0, 0, 872, 0)),
            Guests = new("Guests", At(0, 0, 0, 0)),
            Goals = new("Goals", At(0, 0, 872, UsualGoals)),
            TakeAlong = new("Take along", TextLook.Heading, At(0, 0, 800, 60)) { Key = "level.takeAlong" },
            props = [.. Offered.Select(static type => new Prop($"{type}", At(0, 0, 264, 232)))],
            buttonPlay = new("Play", play, Pinned(Alignment.UpperCenter, 0, 0, 660, 204).ByMiddle()) { Key = "button.play" },
            playContinue = new("Play on", play, Pinned(Alignment.UpperCenter, 0, 0, 660, 204).ByMiddle()) { Key = "button.play" },
            extraMovesPlay = new("Play with more", ButtonLook.Advert, At(0, 0, 600, 126))
            {
                Icon = "kit/advert",
                Key = ("level.playWithMoves", MovesOfAdvert),
            },
            EndlessMoves = new("Endless moves", "kit/pill", At(0, 0, 340, 104))
            {
                new Icon("Picture", "popups/moves-3", Pinned(Alignment.MiddleLeft, -66, 4, 176, 176)),
            },
            EndlessTime = new("Time", TextLook.WhiteNumber with { Size = 56 }, new RectTransform().Fill(left: 106, right: 24)),
        };
        // Both buttons share one place and one handler; ShowPlay activates one of them according
        // to IsContinue.
        foreach (var button in new[] { box.buttonPlay, box.playContinue })
        {
            button.Clicked.Add(box.OnPlay);
            StartPlace.Widen(button);
        }
        box.extraMovesPlay.Clicked.Add(box.OnExtraMovesPlay);
        // The time lies inside the pill, so FollowEndless switches the pill alone.
        box.EndlessMoves.Add(box.EndlessTime);
        var row = new SceneObject("Props", new RectTransform()) { new Row { Spacing = 40 } };
        foreach (var prop in box.props) row.Add(prop);
        window.Above.Add(box.Friends);
        window.Above.Add(box.Guests);
        // Goes to OnClose and not straight to Close, since inside a level closing has to lead
        // home.
        window.CloseButton.Clicked.Add(box.OnClose);
        window.Add(box);
        window.Add(new StartPlace());
        window.Add(box.Card);
        // The array's order is the order of adding. "More" holds both the advert button and the
        // endless pill, of which FollowEndless shows at most one.
        foreach (var part in new SceneObject[]
        {
            box.Strip,
            new Caption("Collect", TextLook.Heading, At(0, 0, 800, 60)) { Key = "level.collect" },
            box.Goals,
            box.TakeAlong,
            row,
            new("More", new RectTransform()) { new Row { Padding = new(0, 6, 0, 18) }, box.extraMovesPlay, box.EndlessMoves },
            // They stand over the lower edge of the card.
            new("Bottom", At(0, 0, 660, 60)) { box.buttonPlay, box.playContinue },
        }) window.Add(part);
        return window;
    }
}
