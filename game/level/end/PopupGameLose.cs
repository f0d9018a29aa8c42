using Analytics;
using Popup;
using Velvet.People;

namespace Velvet.Levels;

/// <summary>A lost level costs a life; somebody cheers the player up, and there is one clear way on.</summary>
public sealed partial class PopupGameLose : CardPopup
{
    /// <summary>The loss has been counted. That happens once, however often the popup is shown.</summary>
    private bool isPaid;

    /// <summary>Music waits for the end of the jingle.</summary>
    private const float JingleTime = 2.5f;

    /// <summary>Seconds for which Tilda looks sad.</summary>
    private const float SadTime = 1;

    public required Ribbon Title { get; init; }
    public required Caption Words { get; init; }

    /// <summary>What was still missing.</summary>
    public required GoalRow Goals { get; init; }
    public required StoryPerson Tilda { get; init; }

    public override void Show()
    {
        base.Show();
        Title.Key = LevelWords.TitleOfLoss;
        Words.Key = LevelWords.OfLoss();
        if (LevelEngines.Current is { } engine) Goals.Show(engine.Goals, isUnderWay: true);
        if (isPaid) return;
        isPaid = true;
        Tilda.Mood = "sad";
        CallLater(() => Tilda.Mood = "neutral", SadTime);
        LevelDeal.Lose();
        AudioManager.Play_SFX(AudioClipId.GameFail);
        gemRound.SoundManager.StopBGM(useFade: true, fadetime: 0.3f);
        AudioManager.Instance?.ChangeMusic(AudioClipId.BGSad, JingleTime, after: JingleTime);
    }

    public void Home() => LevelExit.GoHome();

    public void Replay()
    {
        LevelEngines.Current?.Report(Feature_LEVEL_TRACKING.TRACKING_STATUS._lose, Feature_LEVEL_TRACKING.TRACKING_BUTTON._replay);
        if (LevelEngines.Current is { } engine) engine.OfferAgain();
        else NextLevel.Offer();
        // Where the button was, a booster may be for sale.
        HastyTouches.Surprise();
    }

    public override void GoBack() => Home();

    /// <summary>Only its buttons lead on.</summary>
    public override bool CanClose() => false;
}
