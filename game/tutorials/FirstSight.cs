using System.Collections;
using Match3;
using Popup;

namespace Velvet.Tutorials;

/// <summary>
/// Says in one line what a level, or home, shows for the first time. Nobody has to wait for it: the first touch ends it, and reaches the board or what is lit
/// too, but no other button; at home, whoever touches before the line could be read means the button there, and presses it.
/// </summary>
public sealed class FirstSight : Component, IEscape
{
    /// <summary>Seconds that even the fastest reader needs. Who touches the board sooner sees the line again another time.</summary>
    public const float ReadingTime = 0.8f;

    private readonly TutorialView view = new("First sight");
    private string told = "";
    private float readFor;

    /// <summary>The board that it tells of, or home: what is known of one looks new on the other.</summary>
    public required string Board { get; init; }

    /// <summary>What is lit is round.</summary>
    public bool IsRound { init => view.IsRound = value; }

    /// <summary>The player is reading.</summary>
    public bool IsShown => view.IsShown;

    /// <summary>There is something to tell, now or as soon as the board can be played.</summary>
    public bool HasNews { get; private set; }

    /// <summary>The line has not been there long enough to be read: whoever touches now is told again.</summary>
    public bool IsBeingRead => view.IsShown && readFor <= ReadingTime;

    public bool Knows(Sight sight) => PlayerPrefsUtils<FirstSight>.Get(Board + sight.Key, false);

    /// <summary>Explains the first thing that is new to the player, as soon as the board can be played. Places count from the middle of the screen.</summary>
    public void Tell(IEnumerable<Sight> sights, Func<Sight, IEnumerable<Rect>> placesOf, Func<bool> canPlay, Func<Rect>? board = null)
    {
        if (PlayerData.current is null) return;
        var news = sights.Where(sight => !Knows(sight)).Take(1).ToList();
        if (news is not [var first]) return;
        HasNews = true;
        StartRoutine(Show(first, placesOf, canPlay, board));
    }

    /// <summary>What a lesson teaches needs no telling later.</summary>
    public void Know(IEnumerable<Sight> sights)
    {
        foreach (var sight in sights) PlayerPrefsUtils<FirstSight>.Set(Board + sight.Key, true);
    }

    /// <summary>The back key ends it too, and does nothing else.</summary>
    public bool CanEscape()
    {
        if (!view.IsShown) return false;
        End();
        return true;
    }

    protected override void OnFrame()
    {
        if (!view.IsShown) return;
        readFor += Clock.Delta;
        if (!IsBeingRead) view.CoversRest = true;
        if (Pointer.WentDown || Attention.IsElsewhere) End();
    }

    protected override void OnDestroyed()
    {
        if (!World.IsQuitting) World.Destroy(view.Item);
    }

    private void End()
    {
        if (readFor > ReadingTime) PlayerPrefsUtils<FirstSight>.Set(told, true);
        view.Hide();
        HasNews = false;
    }

    private IEnumerator Show(Sight sight, Func<Sight, IEnumerable<Rect>> placesOf, Func<bool> canPlay, Func<Rect>? board)
    {
        while (!Pointer.IsDown && (Attention.IsElsewhere || !canPlay())) yield return null;
        // Who plays already needs no telling now.
        if (Pointer.IsDown)
        {
            HasNews = false;
            yield break;
        }
        if (view.Item.Transform.Parent is null) PopupSystem.Instance?.addOnTransform.Owner.Add(view);
        (told, readFor) = (Board + sight.Key, 0);
        Rect[] lights = [.. placesOf(sight)];
        view.Tell(lights, sight.Key, board?.Invoke());
        view.CoversRest = board is not null;
        if (sight.Name.Length > 0) view.Name(lights[0], sight.Name);
    }
}
