namespace VelvetEngine;

/// <summary>A button beside the last touch, and whether the next one can mean it.</summary>
internal sealed class SeenButton
{
    /// <summary>Seconds for which somebody may go on tapping at what has heard him: a second and a third time, one after the other.</summary>
    private const float Habit = 2.2f;

    /// <summary>Seconds for which it can be covered and has been there all the time.</summary>
    private const float Absence = 1;

    /// <summary>How much of it fades for a moment when it was touched too soon, and seconds until it is back.</summary>
    private const float Paleness = 0.25f, FadeTime = 0.5f;

    private readonly TouchRow row;
    private readonly bool wasThere;
    private readonly ButtonMeaning meaning;
    private readonly object? about;
    private readonly float came = Clock.UnscaledNow;

    /// <summary>From when on he could have seen it.</summary>
    private readonly float visible;

    private float met = Clock.UnscaledNow;
    private float refused = float.NegativeInfinity;

    /// <param name="item">The button.</param>
    /// <param name="row">The touches beside it.</param>
    /// <param name="wasThere">The player has come to it, not the other way round.</param>
    public SeenButton(SceneObject item, TouchRow row, bool wasThere)
    {
        (Item, this.row, this.wasThere) = (item, row, wasThere);
        (meaning, about) = (Control.MeaningOf(item), item.Get<Control>()?.About);
        // What passes over a board is new to whoever plays there, wherever he touches it.
        IsNew = wasThere ? Unread.IsSurprised || item.Get<TapButton>() is not null : item.GetAbove<IScrolled>() is not { IsScrolled: true };
        visible = wasThere ? HastyTouches.LastSurprise + Unread.Aim : came + Unread.Pause;
    }

    public SceneObject Item { get; }
    public bool Costs => meaning is ButtonMeaning.Costs;

    /// <summary>A touch may still mean what was there before it.</summary>
    public bool IsNew { get; set; }

    /// <summary>A touch would be too soon.</summary>
    public bool Waits => IsNew && meaning switch
    {
        ButtonMeaning.LeadsOn => false,
        _ when Clock.UnscaledNow < visible => true,
        ButtonMeaning.Closes => false,
        ButtonMeaning.Costs => !Unread.HasPaused && !(row.Insists && (wasThere || Unread.IsSurprised)),
        _ => Unread.LastTouch > came && Clock.UnscaledNow < Unread.LastHeard + Habit,
    };

    /// <summary>It was met by the latest look.</summary>
    public bool LiesThere => met >= Clock.UnscaledNow;

    /// <summary>What is no longer new stays so, however long it is covered. Only a price has to be seen again.</summary>
    public bool HasLeft => Item.Gone || (IsNew || Costs) && Clock.UnscaledNow - met > Absence;

    /// <summary>The share of it that is seen: it pales for a moment with each touch that comes too soon.</summary>
    public float Presence => 1 - Paleness * MathF.Sin(MathF.PI * Numbers.Clamp01((Clock.UnscaledNow - refused) / FadeTime));

    /// <summary>False when it means something else than before, and is another button.</summary>
    public bool Meet()
    {
        if (LiesThere) return true;
        met = Clock.UnscaledNow;
        return Control.MeaningOf(Item) == meaning && Equals(Item.Get<Control>()?.About, about);
    }

    public void Refuse() => refused = Clock.UnscaledNow;
}
