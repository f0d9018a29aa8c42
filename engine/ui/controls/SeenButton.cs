namespace VelvetEngine;

/// <summary>A button beside the last touch, and when it answers.</summary>
internal sealed class SeenButton(SceneObject item, float time)
{
    /// <summary>Seconds without a touch that are a pause, and the most that a price waits for one.</summary>
    private const float Pause = 1.2f, Patience = 4;

    /// <summary>Seconds for which somebody may go on tapping at what has heard him: a second and a third time, one after the other.</summary>
    private const float Habit = 2.2f;

    /// <summary>Seconds for which it can be covered and has been there all the time.</summary>
    private const float Absence = 1;

    /// <summary>How much of it fades when it was touched too soon, and seconds until it does.</summary>
    private const float Paleness = 0.45f, FadeTime = 0.12f;

    private readonly ButtonMeaning meaning = Control.MeaningOf(item);
    private readonly object? about = item.Get<Control>()?.About;
    private readonly float came = Clock.UnscaledNow;
    private float answers = time;
    private float met = Clock.UnscaledNow;
    private float refused = float.PositiveInfinity;
    private bool isKept;

    public SceneObject Item => item;

    /// <summary>It has come under the pointer, and a touch may mean what was there before.</summary>
    public bool Waits => Clock.UnscaledNow < answers;

    /// <summary>It was met by the latest look.</summary>
    public bool LiesThere => met >= Clock.UnscaledNow;

    public bool HasLeft => item.Gone || !isKept && Clock.UnscaledNow - met > Absence;

    /// <summary>The share of it that is seen: it pales when it is touched too soon, and is back when it answers.</summary>
    public float Presence =>
        1 - Paleness * Numbers.Clamp01((Clock.UnscaledNow - refused) / FadeTime) * Numbers.Clamp01(answers - Clock.UnscaledNow);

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
            ButtonMeaning.Costs => MathF.Min(Clock.UnscaledNow + Pause, came + Patience),
            _ => heard + Habit,
        });
    }

    public void Refuse() => refused = MathF.Min(refused, Clock.UnscaledNow);

    /// <summary>It lay there at a touch that was heard: the next one may mean it, whatever covers it until then. Nobody pays twice by that.</summary>
    public void Keep() => (answers, isKept) = (0, meaning is not ButtonMeaning.Costs);
}
