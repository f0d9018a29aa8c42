using System.Collections;
using Velvet.Home;
using Velvet.HomeMap;
using Velvet.Measuring;
using Velvet.Tutorials;
using Yq;

namespace Dressup;

/// <summary>
/// What greets the player at home, one after the other and never many: first what is owed, then something new or else an offer that has not
/// shown itself yet.
/// </summary>
public sealed partial class GameDressupController
{
    private const float StartPopupDelay = 1, OfferPopupDelay = 1.5f;
    private const int MostGreetings = 2;

    /// <summary>What came before home had something to explain.</summary>
    private bool hadLesson;

    /// <summary>Nothing of the player's own is under way.</summary>
    private bool IsAtRest =>
        !tutorialController.IsTutotrial && !News.IsShown && !Attention.IsElsewhere
            && dressupController is { IsTouchEnabled: true, IsDressing: false } && uiTransitionDirector is { IsHomeShown: true, IsTalking: false };

    private IEnumerator HandleStartPopups()
    {
        if (DeviceQualifyManager.Instance is { IsDeviceNotQualify: true }) yield break;
        var greetings = 0;
        yield return Wait.Seconds(StartPopupDelay);
        while (greetings < MostGreetings && IsAtRest && PlayerData.current is { } player && Greeting.ShowNext(player, isOffer: false))
        {
            greetings++;
            yield return Wait.Until(static () => !Attention.IsElsewhere && World.First<IPassingGreeting>() is null);
            yield return Wait.Seconds(StartPopupDelay);
        }
        if (greetings == MostGreetings || !IsAtRest || greetings == 0 && TellNews()) yield break;
        yield return Wait.Seconds(OfferPopupDelay);
        ShowOffer();
    }

    /// <summary>New things are told of alone, and not to who has just learnt something.</summary>
    private bool TellNews()
    {
        if (hadLesson || PlayerData.current is not { } player) return false;
        var buttons = tutorialController.Buttons;
        if (HomeNews.Next(player, News) is { } row && (buttons.LeftEvents.FindPicture(row) ?? buttons.RightEvents.FindPicture(row)) is { } shown)
            return Tell(row.News!.Sight, shown);
        var house = new Sight("home.new.house", []);
        return buttons.houseButton.Item.Active && !HasBuilt && !News.Knows(house) && Tell(house, buttons.houseButton.Rect);
    }

    /// <summary>Who has found the way to the house needs nobody to point at it.</summary>
    private static bool HasBuilt => UserModel.Current?.GetTasks(TaskStatus.Finish).Count > 0;

    private bool Tell(Sight sight, RectTransform button)
    {
        News.Tell([sight], _ => ScreenPlace.Of(button), () => IsAtRest);
        return true;
    }

    private void ShowOffer()
    {
        if (!IsAtRest || PlayerData.current is not { } player) return;
        var now = DateTimeUtility.GetNow();
        if ((now - NotedMoment.Latest(ref player.localLastActivePopupTime)).TotalSeconds < GameRemoteConfigHandler.timeSpanShowPopup) return;
        if (Greeting.ShowNext(player, isOffer: true)) player.localLastActivePopupTime = DateTimeUtility.ToText(now);
    }
}
