/*
 * Pays a stage's gold once and then plays its result, as often as asked. Open pays and calls
 * Restart, which clears the screen and runs Play. Play sends out the first star and waits until
 * ResultStarNext finds none left; then come the score, the trucks and the buttons. The animations
 * report back through the public methods, which count on nowcnt and nowgold being up to date. Skip
 * stops all this and sets the same final picture directly.
 */
using System.Collections;
using System.Globalization;
using gemRound;
using Popup;
using Velvet.Adverts;
using Velvet.BoardCore;
using Velvet.Sessions;

namespace Velvet.Developer;

/// <summary>Celebrates a won stage: star after star falls in with its gold, then the points and the trucks come. A touch skips to the end.</summary>
public sealed partial class GameResultPop : BackClickPop
{
    /// <summary>For an advert the gold of a stage is paid so many times.</summary>
    private const int GoldOfAdvert = 5;
    private const float FirstPause = 0.7f, RollTime = 0.7f, SparkPause = 0.2f;

    /// <summary>How far a truck comes.</summary>
    private const float TruckWay = 1100;

    /// <summary>
    /// Set by Open, which has to come before Restart, Skip and the rest, since they read it without
    /// a check.
    /// </summary>
    private StageResult result = null!;
    private Action? leave;
    /// <summary>
    /// nowcnt is the number of stars shown and so also the index of the next one. nowgold is just
    /// the number on display; the player's balance is kept in Data.MyGold.
    /// </summary>
    private int nowcnt, nowgold;
    /// <summary>
    /// The first two start anew with each show. isAdvertTaken is cleared by Open alone, so watching
    /// the result again doesn't offer the advert a second time.
    /// </summary>
    private bool areStarsThere, isOver, isAdvertTaken;

    public required Icon[] m_resultstar { get; init; }
    public required SceneObject[] StarGold { get; init; }
    public required RectTransform Card { get; init; }
    public required SceneObject Score { get; init; }
    public required CountingNumber Points { get; init; }
    public required ProgressBar newscore { get; init; }
    public required RectTransform BestMark { get; init; }
    public required SceneObject NewBest { get; init; }
    public required SceneObject[] m_newscoreeffect { get; init; }
    public required Label rewardgold { get; init; }
    public required TruckBay myfoodtruck { get; init; }
    public required TruckBay rewardtruck { get; init; }
    public required GoldPlueAni truckgoldani { get; init; }
    public required PushButton MoreGold { get; init; }
    public required SceneObject Buttons { get; init; }

    private static GameData Data => GameManager.Instance.m_GameData;

    /// <summary>Pays what was won and shows it.</summary>
    /// <param name="result">What was won.</param>
    /// <param name="leave">Where its buttons lead; home without it.</param>
    public void Open(StageResult result, Action? leave = null)
    {
        (this.result, this.leave, isAdvertTaken) = (result, leave, false);
        // Paid in full before anything moves, so skipping or leaving early costs the player
        // nothing. All later counting is for show.
        Pay(result.AllGold);
        GameManager.Instance.GPGS_AchivenmentCompare(AchievementType.Score, result.Score);
        Restart();
    }

    /// <summary>Shows it once more; nothing is paid again.</summary>
    public void Restart()
    {
        // A routine of the previous show could otherwise go on and bring its trucks or buttons
        // into the new one.
        StopAllRoutines();
        // The gold of an advert may still be counted.
        Tween.KillOf(this);
        Prepare();
        StartRoutine(Play());
    }

    /// <summary>Everything stands there at once.</summary>
    public void Skip()
    {
        if (isOver) return;
        StopAllRoutines();
        while (nowcnt < result.Stars) ShowStar();
        // Comes before the total is set, so that a coin still in flight can't land later and add
        // its gold on top.
        Rest();
        // Set outright, not added to, because part of the gold may have been counted already.
        nowgold = result.AllGold;
        ShowGold();
        ShowScore(atOnce: true);
        NewBest.Active = result.Score > result.BestScore;
        myfoodtruck.Show(result.Truck, result.TruckGold);
        rewardtruck.Show(result.NewTruck);
        ShowButtons();
    }

    /// <summary>For an advert: the gold of the stage several times over.</summary>
    public void GetMoreGold() => AdvertisementManager.Instance?.ShowRewardedAd(() =>
    {
        isAdvertTaken = true;
        MoreGold.CanBeUsed = false;
        // One share was paid by Open, so four more make five: with 50 gold won, 200 are added here
        // and the counter below runs up to 250.
        Pay(result.AllGold * (GoldOfAdvert - 1));
        SoundManager.PlayEffect("coin", false, 1);
        // Changes the shown number only. Tying it to this popup lets Restart stop it before the
        // counter goes back to zero.
        Tween.To(() => nowgold, value =>
        {
            nowgold = value;
            ShowGold();
        }, result.AllGold * GoldOfAdvert, 1).On(this);
    }, null);

    public void NextLevel() => GoHome(static () =>
        PopupSystem.GetOpenBuilder().SetType(PopupType.PopupRequirePlayMatch3).SetDelayTime(0.5f).Open());

    public override void BackButtonClick() => GoHome(null);

    /// <summary>
    /// A given leave action takes the place of the way home, and then is dropped in that case:
    /// NextLevel opens its popup only after the home scene has loaded.
    /// </summary>
    private void GoHome(Action? then)
    {
        if (leave is not null) leave();
        else LoadSceneUtility.LoadScene(LoadSceneUtility.DressupScene, loadedAction: then);
    }

    /// <summary>
    /// Changes the balance in memory first and stores the sum, so both agree after each payment.
    /// </summary>
    private static void Pay(int gold)
    {
        Data.MyGold += gold;
        SecurityPlayerPrefs.SetInt("MyGold", Data.MyGold);
    }

    private void Prepare()
    {
        (nowcnt, nowgold, areStarsThere, isOver) = (0, 0, false, false);
        Rest();
        foreach (var star in m_resultstar) star.Item.Active = false;
        foreach (var gold in StarGold) gold.Active = false;
        foreach (var spark in m_newscoreeffect) spark.Active = false;
        // Fills all pills, also those of stars that were not won, so result.Gold needs an entry
        // for each pill. The labels are still hidden here, hence the search among inactive ones.
        foreach (var (i, gold) in StarGold.Index()) gold.GetBelow<Label>(inactiveToo: true)!.Text = $"+{result.Gold[i]}";
        (Score.Active, NewBest.Active, Buttons.Active, MoreGold.Item.Active) = (false, false, false, false);
        newscore.Fill.Fill = 0;
        Points.ShowAtOnce(0);
        myfoodtruck.Clear();
        rewardtruck.Clear();
        ShowGold();
    }

    private IEnumerator Play()
    {
        yield return Wait.Seconds(FirstPause);
        ResultStarNext();
        // The stars move by themselves in the meantime; the flag goes up with the call of
        // ResultStarNext that finds none left.
        yield return Wait.Until(() => areStarsThere);
        ShowScore(atOnce: false);
        yield return Wait.Seconds(0.7f);
        // Equalling the best score is not celebrated.
        if (result.Score > result.BestScore) yield return CelebrateBest();
        if (result.Truck is not null) yield return RollIn(myfoodtruck, result.Truck);
        // Both ways lead to End: the coin calls RewardFoodTruckPop when it has landed, and without
        // truck gold there is no coin to do so.
        if (result.TruckGold > 0) truckgoldani.Begin();
        else RewardFoodTruckPop();
    }

    /// <summary>The truck that was won comes last, if there is one.</summary>
    public void RewardFoodTruckPop() => StartRoutine(End());

    private IEnumerator End()
    {
        if (result.NewTruck is { } won) yield return RollIn(rewardtruck, won);
        ShowButtons();
    }

    /// <summary>The next star sets out, if one is left.</summary>
    public void ResultStarNext()
    {
        // With three stars, three calls send one out each and the fourth raises the flag. With no
        // stars the first call raises it.
        areStarsThere = nowcnt == result.Stars;
        if (areStarsThere) return;
        SoundManager.PlayEffect(StarSounds[nowcnt], false, 1);
        ShowStar().Item.Get<ResultStarAni>()!.Begin();
    }

    /// <summary>Counts the gold of the latest star.</summary>
    public void RewardGoldSetting() => RewardGoldSetting(result.Gold[nowcnt - 1]);

    /// <summary>The latest star has landed.</summary>
    public void starEffect()
    {
        Tween.Scale(Card, 1.05f, 0.03f).Loop(2, backAndForth: true);
        // ShowStar has already counted the star, so the latest one is at nowcnt - 1.
        m_resultstar[nowcnt - 1].Item.GetBelow<ParticleSystem>()!.Restart();
    }

    /// <summary>Nothing is on its way.</summary>
    private void Rest()
    {
        truckgoldani.Rest();
        foreach (var star in m_resultstar) star.Item.Get<ResultStarAni>()!.Rest();
    }

    /// <summary>
    /// Expects nowcnt to be below the number of stars. A star without gold appears without its
    /// pill.
    /// </summary>
    private Icon ShowStar()
    {
        var star = m_resultstar[nowcnt];
        star.Item.Active = true;
        StarGold[nowcnt].Active = result.Gold[nowcnt] > 0;
        nowcnt++;
        return star;
    }

    private void RewardGoldSetting(int addgold)
    {
        nowgold += addgold;
        ShowGold();
        // Nothing added means no sound and no bounce of the number.
        if (addgold == 0) return;
        SoundManager.PlayEffect("coin", false, 1);
        rewardgold.Transform.LocalScale = new(1.4f, 1.4f, 1);
        Tween.Scale(rewardgold.Transform, 1, 0.5f).Ease(Ease.OutQuad);
    }

    private void ShowGold() => rewardgold.Text = string.Create(CultureInfo.InvariantCulture, $"+{nowgold}");

    /// <summary>The bar ends with the greater of both scores.</summary>
    private void ShowScore(bool atOnce)
    {
        // The floor of 1 avoids dividing by zero when both scores are 0, and float keeps the
        // shares from being cut to whole numbers. A score of 300 against a best of 400 fills the
        // bar to 0.75 with the mark at 1; 500 against 400 fills it and puts the mark at 0.8.
        var most = float.Max(1, int.Max(result.Score, result.BestScore));
        Score.Active = true;
        BestMark.AnchorMin = BestMark.AnchorMax = new(result.BestScore / most, 0.5f);
        newscore.Value = result.Score / most;
        if (atOnce) Points.ShowAtOnce(result.Score);
        else Points.Value = result.Score;
    }

    private IEnumerator CelebrateBest()
    {
        NewBest.Active = true;
        foreach (var spark in m_newscoreeffect)
        {
            spark.Active = true;
            spark.GetBelow<ParticleSystem>()!.Restart();
            SoundManager.PlayEffect("hiscore", false, 1);
            // Spaces the sparks, and makes Play wait until the last has had its time as well.
            yield return Wait.Seconds(SparkPause);
        }
    }

    private static IEnumerator RollIn(TruckBay bay, FoodTruckinfo truck)
    {
        Sounds.Play("car_horn");
        bay.Show(truck);
        yield return bay.Truck.RollIn(TruckWay, RollTime);
    }

    /// <summary>What the player's truck adds.</summary>
    public void goldplussetting()
    {
        SoundManager.PlayEffect("plus", false, 1);
        // The truck is already there; showing it again adds its gold, which RollIn left out.
        myfoodtruck.Show(result.Truck, result.TruckGold);
        RewardGoldSetting(result.TruckGold);
    }

    private void ShowButtons()
    {
        // From here on Skip does nothing, so a touch can't set the final picture again.
        isOver = true;
        (Buttons.Active, MoreGold.Item.Active) = (true, true);
        MoreGold.CanBeUsed = result.AllGold > 0 && !isAdvertTaken;
    }
}
