using System.Collections;
using Popup;
using Velvet.Home;
using static VelvetEngine.RectTransform;

namespace Velvet.Activities;

/// <summary>
/// A little picture of the tree that slides out from its button at home: the newest win comes onto it, or the lights of a lost streak go out one by one.
/// </summary>
public sealed class ChristmasPeek : Component, IPassingGreeting
{
    private const float Width = 300, Height = 370, SlideTime = 0.4f, FirstLook = 0.3f, LastLook = 1.8f;

    /// <summary>From the middle of the button to that of the picture, at rest and behind the edge of the screen.</summary>
    private const float Shown = -232, Hidden = 260;

    private readonly ChristmasTree tree = new("Tree", At(0, 4, 152, 210));
    private readonly ProgressBar wins = new("Wins", At(1, -108, 266, 42), color: "pink");
    private readonly RectTransform place;
    private readonly int before, now;

    private ChristmasPeek(RectTransform place, int before, int now) => (this.place, this.before, this.now) = (place, before, now);

    /// <summary>Shows what has become of the streak since the tree was seen last.</summary>
    public static void Show()
    {
        if (PlayerData.current is not { } player) return;
        var (before, now) = (player.WinStreakSeen, player.WinStreakCount);
        ChristmasPanel.ChristmasEventUtility.NoteSeen(player);
        var row = HomeEvent.All.First(static row => row.Popup is PopupType.PopupChristmasEvent);
        foreach (var column in World.All<HomeEventColumn>())
            if (column.Find(row) is { } icon) AddTo(column, icon.Rect.AnchoredPosition, before, now);
    }

    protected override void OnFirstFrame() => StartRoutine(Pass());

    private static void AddTo(HomeEventColumn column, Vector2 icon, int before, int now)
    {
        var place = new RectTransform { Anchor = new(0.5f, 1), AnchoredPosition = icon + new Vector2(Hidden, 0), Size = new(Width, Height) };
        var peek = new ChristmasPeek(place, before, now);
        peek.tree.Show(before);
        peek.wins.Value = (float)before / ChristmasPanel.ChristmasEventUtility.Longest;
        column.Item.Add(new SceneObject("Tree", place)
        {
            new Image { Sprite = Resources.Picture("christmas/panel"), TakesTouches = false },
            peek,
            peek.tree,
            peek.wins,
        });
        // Behind the banner, from where it comes.
        place.MoveFirst();
    }

    private IEnumerator Pass()
    {
        var rest = place.AnchoredPosition.X - Hidden + Shown;
        yield return Tween.MoveAnchoredX(place, rest, SlideTime).Ease(Ease.OutBack);
        yield return Wait.Seconds(FirstLook);
        wins.Value = (float)now / ChristmasPanel.ChristmasEventUtility.Longest;
        // Fewer than before means that it began anew.
        var kept = now < before ? 0 : before;
        for (var win = before; win > kept; win--) yield return tree.PutOut(win);
        tree.Show(kept);
        for (var win = kept + 1; win <= now; win++)
        {
            AudioManager.Play_SFX(AudioClipId.AddReward);
            yield return tree.Dress(win);
        }
        yield return Wait.Seconds(LastLook);
        yield return Tween.MoveAnchoredX(place, rest - Shown + Hidden, SlideTime).Ease(Ease.InBack);
        World.Destroy(Owner);
    }
}
