/*
 * Lets the player pick a car and join the race with it. Build makes a card for each entry of
 * Cards, and NewCard files its tick, button and figure in three lists under the same index, which
 * is the car's id less one. A tap goes to OnCarSelected, which stores the id and has Refresh
 * redraw the cards and the join button. The choice stays in this panel until OnJoinBtnClicked
 * hands it to the controller; if that succeeds, the panel gives way to the one where the car
 * drives in.
 */
using System.Runtime.CompilerServices;
using Velvet.People;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>Five cars to choose from.</summary>
public sealed class ToyCarRacingActivitySelectTeamUI : RacePanel
{
    /// <summary>
    /// Cards in the left column end at 60 + 468 = 528, which leaves 24 before the right one at 552.
    /// Rows are 420 apart, so 32 remain between them.
    /// </summary>
    private const float CardWidth = 468, CardHeight = 388;

    /// <summary>Where the card of each car stands, in which colour.</summary>
    private static readonly (float X, float Y, ButtonLook Look)[] Cards =
    [
        (60, 372, ButtonLook.Door("pink")), (552, 372, ButtonLook.Door("green")), (306, 1212, ButtonLook.Door("lilac")),
        (60, 792, ButtonLook.Door("sky")), (552, 792, ButtonLook.Door("yellow")),
    ];

    /// <summary>
    /// 0 until the first tap, then the id of a car, counted from 1.
    /// </summary>
    private int selectedCarId;

    public required List<Tick> ticks { get; init; }
    public required List<PushButton> CarButtons { get; init; }
    public required List<MySkeletonGraphic> Cars { get; init; }
    public required PushButton joinBtn { get; init; }

    [ModuleInitializer]
    internal static void Register() =>
        PopupPanelManager.Register<ToyCarRacingActivitySelectTeamUI>(RacePage.Folder + "ToyCarRacing_Choose", PopupPanelType.ToyCarRacingActivitySelectTeamUI, Build);

    public void OnCarSelected(int id)
    {
        if (Race is not { } race || IsHiding()) return;
        // Must be read before the new id is stored. Ids begin at 1, so this holds for the first
        // choice and not for later changes.
        var isFirst = selectedCarId == 0;
        selectedCarId = id;
        // Counts taps, also those on the car that is already chosen, and is saved with the race.
        race.teamSelectCount++;
        Refresh();
        var car = Cars[id - 1].AnimationState;
        // Plays once; the next call queues the resting loop behind it, without which the figure
        // would not go back to rest.
        car?.SetAnimation(0, "touch", loop: false);
        car?.AddAnimation(0, "still", loop: true, 0);
        Sounds.Play("motor");
        if (!isFirst) return;
        // The button has just become usable, so it springs from 0.8 to full size, a little beyond
        // it on the way. Later choices skip this.
        joinBtn.Rect.LocalScale = new(0.8f, 0.8f, 1);
        Tween.Scale(joinBtn.Rect, 1, 0.35f).Ease(Ease.OutBack);
    }

    /// <summary>Nobody joins without a car.</summary>
    public void OnJoinBtnClicked()
    {
        // The hiding check comes first, so a second tap during closing does not join again. If
        // there is no race or Join refuses, the panel stays open and the choice is kept.
        if (IsHiding() || ToyCarRacingActivityController.Current?.Join(selectedCarId) != true) return;
        Close(PopupPanelCloseType.OK);
        PopupPanelManager.Show<ToyCarRacingActivityStartRaceUI>();
    }

    protected override void OnShowEffectStart()
    {
        base.OnShowEffectStart();
        // Before the first tap this clears the ticks and blocks the join button.
        Refresh();
    }

    private void Refresh()
    {
        for (var i = 0; i < ticks.Count; i++)
        {
            var isChosen = selectedCarId == i + 1;
            ticks[i].Item.Active = isChosen;
            // A card that is no longer chosen gets its own colour back from Cards, so the looks
            // need not be remembered.
            CarButtons[i].Look = isChosen ? ButtonLook.Booster(isChosen: true) : Cards[i].Look;
        }
        joinBtn.CanBeUsed = selectedCarId > 0;
    }

    private static SceneObject Build()
    {
        var box = new ToyCarRacingActivitySelectTeamUI
        {
            ticks = [],
            CarButtons = [],
            Cars = [],
            joinBtn = new("Join", ButtonLook.Large(Tint.Green), RacePage.From(230, 1690, 620, 184).ByMiddle()) { Key = "race.join" },
        };
        // Tied on afterwards, because the handler belongs to the panel, which cannot be named
        // inside its own initializer.
        box.joinBtn.Clicked.Add(box.OnJoinBtnClicked);
        var (screen, page) = RacePage.New("ToyCarRacing_Choose", box);
        page.Add(new Panel("Card", "kit/card", RacePage.From(28, 160, 1024, 1486)));
        page.Add(new Ribbon("Title", RacePage.From(150, 76, 780, Ribbon.Height), hasTails: true) { Key = "race.pick" });
        page.Add(new Caption("Words", TextLook.Words with { Size = 44 }, RacePage.From(60, 262, 960, 72)) { Key = "race.invite" });
        // The order matters: the lists are filled as the cards are made, and Refresh and
        // OnCarSelected find a car by its index.
        for (var i = 0; i < Cards.Length; i++) page.Add(NewCard(box, i));
        page.Add(new Icon("Flag", "events/flag", RacePage.From(196, 1336, 88, 190)) { Rect = { LocalAngles = new(0, 0, -14) } });
        page.Add(Cast.New("button", RacePage.From(36, 1330, 210, 250)));
        page.Add(new SceneObject("Prize", new RectTransform { Anchor = new(0, 1), AnchoredPosition = new(912, -1560), LocalScale = new(1.1f, 1.1f, 1) })
        {
            ToyCarGiftBoxes.NewFigure(ToyCarGiftBoxes.Count),
        });
        page.Add(box.joinBtn);
        page.Add(new PushButton("Close", ButtonLook.Close, RacePage.From(946, 60, 110, 110)) { Clicked = { box.OnCloseBtnClicked } });
        return screen;
    }

    private static PushButton NewCard(ToyCarRacingActivitySelectTeamUI box, int i)
    {
        var (x, y, look) = Cards[i];
        // The click handler captures the parameter i, which is new for each call, so every card
        // keeps its own id. Written straight into the loop of Build, the handlers would share one
        // counter and see its final value.
        var card = new PushButton($"Car {i + 1}", look, RacePage.From(x, y, CardWidth, CardHeight))
        {
            Sound = "",
            Clicked = { () => box.OnCarSelected(i + 1) },
        };
        var figure = RaceShow.NewCar(i + 1);
        card.Add(new Icon("Shadow", "kit/shadow", Pinned(Alignment.LowerCenter, 0, 86, 440, 60)));
        card.Add(new SceneObject("Figure", new RectTransform { Anchor = new(0.5f, 0), AnchoredPosition = new(0, 112), LocalScale = new(1.1f, 1.1f, 1) })
        {
            figure,
        });
        card.Add(new Caption("Name", new TextLook(true, 54, Palette.Plum), Pinned(Alignment.LowerCenter, 0, 30, CardWidth - 50, 68))
        {
            Key = $"DailyEvent_ToyCar_Name_{i + 1}",
        });
        var tick = new Tick("Tick", Pinned(Alignment.UpperRight, 26, 30, 104, 104));
        card.Add(tick);
        box.ticks.Add(tick);
        box.Cars.Add(figure);
        box.CarButtons.Add(card);
        return card;
    }
}
