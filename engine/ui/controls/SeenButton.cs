namespace VelvetEngine;

/// <summary>A button beside the last touch, and when it answers.</summary>
/// <param name="item">The button.</param>
/// <param name="time">When it answers if nobody taps on.</param>
/// <param name="wasSought">It was there before the pointer came to it.</param>
internal sealed class SeenButton(SceneObject item, float time, bool wasSought)
{
    /// <summary>Seconds for which somebody may go on tapping at what has heard him: a second and a third time, one after the other.</summary>
    private const float Habit = 2.2f;

    /// <summary>Seconds for which it can be covered and has been there all the time.</summary>
    private const float Absence = 1;

    /// <summary>How much of it fades for a moment when it was touched too soon, and seconds until it is back.</summary>
    private const float Paleness = 0.25f, FadeTime = 0.5f;

    private readonly ButtonMeaning meaning = Control.MeaningOf(item);
    private readonly object? about = item.Get<Control>()?.About;
    private float answers = time;
    private float met = Clock.UnscaledNow;
    private float refused = float.NegativeInfinity;
    private bool isSought = wasSought;
    private int refusals;
    private bool isKept;

    public SceneObject Item => item;
    public bool Costs => meaning is ButtonMeaning.Costs;

    /// <summary>It has come under the pointer, and a touch may mean what was there before.</summary>
    public bool Waits => Clock.UnscaledNow < answers;

    /// <summary>It was met by the latest look.</summary>
    public bool LiesThere => met >= Clock.UnscaledNow;

    public bool HasLeft => item.Gone || !isKept && Clock.UnscaledNow - met > Absence;

    /// <summary>The share of it that is seen: it pales for a moment with each touch that comes too soon.</summary>
    public float Presence => 1 - Paleness * MathF.Sin(MathF.PI * Numbers.Clamp01((Clock.UnscaledNow - refused) / FadeTime));

    /// <summary>False when it means something else than before, and is another button.</summary>
    public bool Meet()
    {
        if (LiesThere) return true;
        met = Clock.UnscaledNow;
        return Control.MeaningOf(item) == meaning && Equals(item.Get<Control>()?.About, about);
    }

    /// <summary>Somebody taps on while it waits.</summary>
    /// <param name="heard">When he was last heard.</param>
    public void PutOff(float heard)
    {
        if (!Waits) return;
        answers = MathF.Max(answers, meaning switch
        {
            ButtonMeaning.Closes => 0,
            ButtonMeaning.Costs => Clock.UnscaledNow + Unread.Look,
            _ => heard + Habit,
        });
    }

    /// <summary>It was touched too soon. Who wants it is heard with his third touch in a row: who plays on is elsewhere by then, or was there before it.</summary>
    public void Refuse()
    {
        refused = Clock.UnscaledNow;
        if (isSought && ++refusals > 1) answers = HastyTouches.LastSurprise + Unread.Look;
    }

    /// <summary>The touch was meant for the board that was there before, and so is the next one.</summary>
    public void Doubt() => isSought = false;

    /// <summary>It lay there at a touch that was heard: the next one may mean it, whatever covers it until then. Nobody pays twice by that.</summary>
    public void Keep() => (answers, isKept) = (0, meaning is not ButtonMeaning.Costs);
}
