using Match3;
using Velvet.Home;
using Velvet.Measuring;
using Velvet.Sessions;
using Velvet.Tutorials;
using Yq;

namespace Dressup;

/// <summary>What greets the player in the dressing room: first what is owed, then something new, then an offer that has not shown itself yet.</summary>
public sealed class HomeGreetings : HomeGreeter
{
    /// <summary>Something was taught before the player came home.</summary>
    private bool hadLesson;

    /// <summary>What lies in front of the player has come by itself, and nobody has asked for it.</summary>
    private bool isGreeting;

    /// <summary>A line was shown in the frame before, or the touch that ended it lasts or comes twice: even if it slips, that is no wish to do something else.</summary>
    private bool wasTold;

    private Vector2 mouse;

    public required GameDressupController Home { get; init; }

    protected override bool IsAtRest => Home.IsAtRest && World.First<IPassingGreeting>() is null;

    protected override void OnFirstFrame()
    {
        hadLesson = TutorialView.HasTaught;
        TutorialView.HasTaught = false;
    }

    protected override void OnFrame()
    {
        if (!Attention.IsElsewhere) isGreeting = false;
        // Whoever does something of their own, or is on the way to it, wants no offer any more.
        var isBusy = Attention.IsElsewhere || !wasTold && (Pointer.WentDown || Pointer.Position != mouse);
        if (HomeScene.IsMap || !isGreeting && !LoadingScreenController.HidesScene && isBusy) Homecoming.IsOfferOver = true;
        (mouse, wasTold) = (Pointer.Position, Home.News.IsShown || wasTold && (Pointer.IsDown || HastyTouches.Includes(Pointer.Position)));
        base.OnFrame();
    }

    protected override void OnTold() => isGreeting = true;

    protected override void OnRest()
    {
        if (DeviceQualifyManager.Instance is { IsDeviceNotQualify: true } || PlayerData.current is not { } player) return;
        // The last win is shown nearly every time. If what is new waited for a homecoming without one, many players would never hear of it.
        if (Homecoming.Greetings == 0 && !Greeting.IsGiftDue(player) && Homecoming.Greet(() => TellNews(player))) return;
        if (Homecoming.Greet(() => Greeting.ShowNext(player, isOffer: false)))
        {
            isGreeting = Attention.IsElsewhere;
            return;
        }
        if (Homecoming.IsOfferOver) return;
        Homecoming.IsOfferOver = true;
        isGreeting = Homecoming.Greet(() => ShowOffer(player));
    }

    /// <summary>New things are told of one a homecoming, and not to whoever has just learnt something.</summary>
    private bool TellNews(PlayerData player)
    {
        if (hadLesson) return false;
        var buttons = Home.tutorialController.Buttons;
        var house = HomeNews.House.Sight;
        // Older games did not note who has been there, but the stars that were spent.
        var isFound = Home.News.Knows(house) || UserModel.Current?.StarInfo.StarSpent > 0;
        // It comes before all smaller things: whoever plays from win to win is seldom at home, and would hear of it late or never.
        if (buttons.houseButton.Item.Active && !isFound) return Tell(house, buttons.houseButton.Rect);
        return HomeNews.Next(player, Home.News) is { } row && (buttons.LeftEvents.FindPicture(row) ?? buttons.RightEvents.FindPicture(row)) is { } shown
            && Tell(row.News!.Sight with { Name = row.Button?.NameKey ?? "" }, shown);
    }

    private bool Tell(Sight sight, RectTransform button)
    {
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
