using Match3;
using Velvet.Home;
using Velvet.Measuring;
using Velvet.Tutorials;
using Yq;

namespace Dressup;

/// <summary>What greets the player in the dressing room: first what is owed, then something new or else an offer that has not shown itself yet.</summary>
public sealed class HomeGreetings : HomeGreeter
{
    /// <summary>Seconds without a movement of the mouse after which the player lingers.</summary>
    private const float Stillness = 2;

    /// <summary>The same where it rests on "Play", which somebody may be about to press.</summary>
    private const float Hesitation = 6;

    /// <summary>What came before home had something to explain.</summary>
    private bool hadLesson;

    /// <summary>What lies before the player has come by itself, and nobody has asked for it.</summary>
    private bool isGreeting;

    /// <summary>For a second nothing else has wanted to come: an offer can.</summary>
    private bool isQuiet;

    private Vector2 mouse;
    private float movedAt;

    public required GameDressupController Home { get; init; }

    protected override bool IsAtRest => Home.IsAtRest && World.First<IPassingGreeting>() is null;

    private bool Lingers => Clock.Now - movedAt >= (ScreenPlace.InPixels(Home.tutorialController.Buttons.NextButton.Rect).Contains(mouse) ? Hesitation : Stillness);

    protected override void OnFirstFrame()
    {
        hadLesson = TutorialView.HasTaught;
        TutorialView.HasTaught = false;
    }

    protected override void OnFrame()
    {
        if (Attention.IsElsewhere || Pointer.Position != mouse) (mouse, movedAt) = (Pointer.Position, Clock.Now);
        if (!Attention.IsElsewhere) isGreeting = false;
        // Whoever does something of their own wants no offer any more.
        if (!isGreeting && !LoadingScreenController.HidesScene && (Attention.IsElsewhere || Pointer.WentDown)) Homecoming.IsOfferOver = true;
        base.OnFrame();
    }

    protected override void OnTold() => isGreeting = true;

    protected override void OnRest()
    {
        if (DeviceQualifyManager.Instance is { IsDeviceNotQualify: true } || PlayerData.current is not { } player) return;
        if (Homecoming.Greet(() => Greeting.ShowNext(player, isOffer: false)) || Homecoming.Greetings == 0 && Homecoming.Greet(() => TellNews(player)))
        {
            isGreeting = Attention.IsElsewhere;
            return;
        }
        if (isQuiet && !Homecoming.IsOfferOver && Lingers)
        {
            Homecoming.IsOfferOver = true;
            isGreeting = Homecoming.Greet(() => ShowOffer(player));
        }
        isQuiet = true;
    }

    /// <summary>New things are told of alone, and not to who has just learnt something.</summary>
    private bool TellNews(PlayerData player)
    {
        if (hadLesson) return false;
        var buttons = Home.tutorialController.Buttons;
        if (HomeNews.Next(player, Home.News) is { } row && (buttons.LeftEvents.FindPicture(row) ?? buttons.RightEvents.FindPicture(row)) is { } shown)
            return Tell(row.News!.Sight with { Name = row.Button?.NameKey ?? "" }, shown);
        var house = HomeNews.House.Sight;
        // Older games did not note who has been there, but the stars that were spent.
        var isFound = Home.News.Knows(house) || UserModel.Current?.StarInfo.StarSpent > 0;
        return buttons.houseButton.Item.Active && !isFound && Tell(house, buttons.houseButton.Rect);
    }

    private bool Tell(Sight sight, RectTransform button)
    {
        Homecoming.IsOfferOver = true;
        Home.News.Tell([sight], _ => [ScreenPlace.Of(button)], () => Home.IsAtRest);
        return true;
    }

    /// <summary>Between two offers there is a rest, however often the player comes home.</summary>
    private static bool ShowOffer(PlayerData player)
    {
        var now = DateTimeUtility.GetNow();
        if ((now - NotedMoment.Latest(player.localLastActivePopupTime)).TotalSeconds < GameRemoteConfigHandler.timeSpanShowPopup) return false;
        if (!Greeting.ShowNext(player, isOffer: true)) return false;
        player.localLastActivePopupTime = DateTimeUtility.ToText(now);
        return true;
    }
}
