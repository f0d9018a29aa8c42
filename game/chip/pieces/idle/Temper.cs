namespace Velvet.ChipCore;

/// <summary>How a piece lives while nothing happens to it: a small movement now and then, and rest in between.</summary>
/// <param name="Period">Seconds from one movement to the next.</param>
/// <param name="Length">Seconds that it takes.</param>
public readonly record struct Temper(float Period, float Length)
{
    /// <summary>Line bombs strain along their arrows.</summary>
    public static readonly Temper Row = new(3.2f, 1.5f) { Way = new(0.035f, 0), Squash = 0.03f, Swings = 2 };
    public static readonly Temper Column = Row with { Way = new(0, 0.035f), Squash = -0.03f };

    public static readonly Temper Bomb = new(2.8f, 1) { Squash = 0.045f, Lean = 2 };
    public static readonly Temper Rainbow = new(5, 3) { Lean = 9, Squash = 0.02f };

    /// <summary>Sweets lean to a side as if they were about to roll.</summary>
    public static readonly Temper Candy = new(5, 1.6f) { Way = new(0.03f, 0), Lean = -14 };

    public static readonly Temper Crow = new(4.4f, 0.7f) { Hop = 0.09f, Squash = 0.05f, Swings = 1 };
    public static readonly Temper Slime = new(1.9f, 1.9f) { Squash = 0.04f };
    public static readonly Temper Bag = new(3.6f, 1) { Squash = 0.05f, Lean = 2 };
    public static readonly Temper Jar = new(4.8f, 0.6f) { Lean = 3.5f, Swings = 2 };

    /// <summary>The waves on it never rest.</summary>
    public static readonly Temper Milk = new(4.2f, 4.2f) { Way = new(0.07f, 0.02f), Squash = 0.05f };

    /// <summary>To either side, and upwards with each swing; in cells.</summary>
    public Vector2 Way { get; init; }
    public float Hop { get; init; }

    /// <summary>How much wider it gets, and lower.</summary>
    public float Squash { get; init; }

    /// <summary>Degrees to either side.</summary>
    public float Lean { get; init; }

    /// <summary>How often it goes to both sides and back in one movement.</summary>
    public int Swings { get; init; } = 1;
}
