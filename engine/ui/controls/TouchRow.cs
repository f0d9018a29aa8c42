namespace VelvetEngine;

/// <summary>
/// Touches in a row at one place, with the buttons beside it. They mean what lay there when the first of them came; what has come to lie there since is new.
/// </summary>
internal sealed class TouchRow
{
    /// <summary>Pixels between the points that are looked at around a touch. No button is so narrow that it lies between them.</summary>
    private const float Grid = 56;

    /// <summary>So often somebody who plays on may touch the same place. The next touch is meant.</summary>
    private const int MostByChance = 2;

    private readonly List<SeenButton> buttons = [];
    private Vector2 place;

    public TouchRow(Vector2 place)
    {
        this.place = place;
        Look(wasThere: true);
    }

    public float Began { get; } = Clock.UnscaledNow;

    /// <summary>How many of them came to a place where he was not tapping about before.</summary>
    public int Touches { get; set; }

    /// <summary>One of them was a swipe, or reached nothing: however many follow, they are meant for the board.</summary>
    public bool IsPlay { get; set; }

    /// <summary>The next touch shows that he has come here for what came by itself.</summary>
    public bool Insists =>
        Began > HastyTouches.LastSurprise && Clock.UnscaledNow >= HastyTouches.LastSurprise + Unread.Pause && Touches >= MostByChance && !IsPlay;

    public bool Includes(Vector2 point) => Vector2.Distance(point, place) <= HastyTouches.SamePlace;

    /// <summary>The next touch comes there.</summary>
    public void Follow(Vector2 point)
    {
        Look();
        if (place == point) return;
        place = point;
        // What lies farther on has come with what is new here.
        Look(wasThere: !buttons.Exists(static button => button.IsNew));
    }

    /// <summary>After a pause he has seen all that could be seen.</summary>
    public void BeAware()
    {
        foreach (var button in buttons) if (!button.Waits) button.IsNew = false;
    }

    /// <summary>
    /// A touch was heard, and the next one means what lies there now, but for a price that he has not touched. What is covered has to be seen again,
    /// unless he touched what leads on: that leads back to it, though to no price.
    /// </summary>
    public void Hear(SceneObject? touched)
    {
        var leadsBack = touched is not null && Control.MeaningOf(touched) is ButtonMeaning.LeadsOn;
        buttons.RemoveAll(button => !button.LiesThere && (button.Costs || !leadsBack));
        foreach (var button in buttons) if (!button.Costs || ReferenceEquals(button.Item, touched)) button.IsNew = false;
    }

    public SeenButton? Find(SceneObject? item)
    {
        foreach (var button in buttons) if (ReferenceEquals(button.Item, item)) return button;
        return null;
    }

    /// <summary>Sees what lies there. What he meets by coming was there before him; what is met while he stays has come to him.</summary>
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
