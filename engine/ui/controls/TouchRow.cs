namespace VelvetEngine;

/// <summary>
/// Touches in a row at one place, with the buttons beside it. They mean what lay there when the first of them came; what has come to lie there since is new.
/// </summary>
internal sealed class TouchRow
{
    /// <summary>Pixels between the points that are looked at around a touch. No button is so narrow that it lies between them.</summary>
    private const float Grid = 56;

    /// <summary>Nobody who plays on touches the same place so often.</summary>
    private const int Insistence = 3;

    private readonly List<SeenButton> buttons = [];
    private readonly float began = Clock.UnscaledNow;
    private Vector2 place;

    public TouchRow(Vector2 place)
    {
        this.place = place;
        Look(wasThere: true);
    }

    public int Touches { get; set; }

    /// <summary>The next touch shows that he has come here for what came by itself.</summary>
    public bool Insists =>
        Unread.IsSurprised && began > HastyTouches.LastSurprise && Clock.UnscaledNow >= HastyTouches.LastSurprise + Unread.Pause
        && Touches + 1 >= Insistence && !Unread.WasPlayedAt(place);

    public bool Includes(Vector2 point) => Vector2.Distance(point, place) <= HastyTouches.SamePlace;

    /// <summary>The next touch would be too soon for that button.</summary>
    public bool Waits(SceneObject button)
    {
        Look();
        // What lies between the points has come with the others.
        return Find(button)?.Waits ?? buttons.Exists(static other => other.Waits);
    }

    /// <summary>A touch begins or ends there.</summary>
    public void Follow(Vector2 point)
    {
        place = point;
        Look();
        if (Unread.HasPaused) foreach (var button in buttons) if (!button.Waits) button.IsNew = false;
    }

    /// <summary>What lies there is meant by the next touch, too, but for a price beside what was touched. What leads on leads back to what was there before it.</summary>
    public void Hear(SceneObject? touched)
    {
        if (touched is null || Control.MeaningOf(touched) is not ButtonMeaning.LeadsOn) buttons.RemoveAll(static button => !button.LiesThere);
        foreach (var button in buttons) if (!button.Costs || ReferenceEquals(button.Item, touched)) button.IsNew = false;
    }

    public SeenButton? Find(SceneObject item)
    {
        foreach (var button in buttons) if (ReferenceEquals(button.Item, item)) return button;
        return null;
    }

    /// <summary>Sees what has come to lie there.</summary>
    /// <param name="wasThere">It has not: the player has come to it.</param>
    public void Look(bool wasThere = false)
    {
        for (var x = -1; x <= 1; x++)
            for (var y = -1; y <= 1; y++)
                if (Unread.ButtonOf(PointerTarget.At(place + new Vector2(x, y) * Grid)?.Object) is { } item) Meet(item, wasThere);
        buttons.RemoveAll(static button => button.HasLeft);
    }

    private void Meet(SceneObject item, bool wasThere)
    {
        if (Find(item) is { } seen)
        {
            if (seen.Meet()) return;
            buttons.Remove(seen);
        }
        buttons.Add(new(item, this, wasThere));
    }
}
