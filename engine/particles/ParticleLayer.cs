namespace VelvetEngine;

/// <summary>
/// How the particles of one system are born, fly and look: a layer of an effect's file. Where a list of one or two numbers stands,
/// each particle gets that number or one between the two.
/// </summary>
[Shared]
public sealed class ParticleLayer
{
    private const int Samples = 64;

    /// <summary>A white shape to tint, or any other picture.</summary>
    public string Picture = "effects/circle";

    /// <summary>Adds its light to what lies behind.</summary>
    public bool Glows;

    /// <summary>The lights of its picture stay white in every tint.</summary>
    public bool Shines;

    /// <summary>Lies below a glow, in a deeper tint, so that the effect is seen on light ground too.</summary>
    public bool Covers;

    /// <summary>The colours to choose from.</summary>
    public string[] Colors = [];

    /// <summary>Seconds before it begins, and for which new particles come.</summary>
    public float Delay;
    public float Duration = 1;
    public bool Loops;
    public bool StartsByItself = true;

    /// <summary>Seconds that count as played when it starts: what drifts through a room fills it at once.</summary>
    public float Lead;

    /// <summary>Particles a second, and lists of time and count for those that come together.</summary>
    public float Rate;
    public float[][] Bursts = [];

    /// <summary>No more are alive at once.</summary>
    public int Most = 1000;

    public float[] Life = [1];
    public float[] Size = [1];

    /// <summary>Units a second, and the direction in degrees: 0 is right, 90 is up.</summary>
    public float[] Speed = [0];
    public float[] Direction = [0, 360];

    /// <summary>Degrees at birth, and turned a second.</summary>
    public float[] Angle = [0];
    public float[] Spin = [0];

    /// <summary>Where they are born: the middle, and half the width, height and depth of a box, or the radius of a disc around it.</summary>
    public float[] At = [0, 0];
    public float[] Box = [];
    public float Radius;

    /// <summary>
    /// Units by which the speed downwards grows each second; the share of the speed that air takes each second; how far they sway and how often a second.
    /// </summary>
    public float Gravity;
    public float Drag;
    public float[] Sway = [0, 1];

    /// <summary>Points of age (0 to 1) and a factor for size and opacity.</summary>
    public float[][] SizeOverLife = [];
    public float[][] AlphaOverLife = [[0, 1], [0.6f, 1], [1, 0]];

    /// <summary>Once born, they stay where they are when their object moves.</summary>
    public bool InWorld;

    /// <summary>Above 0 they point where they fly, so many times as long as wide.</summary>
    public float Stretch;

    /// <summary>Columns and rows of a picture that holds several, and which is shown, from 0 to 1.</summary>
    public int[] Sheet = [];
    public float[] Frame = [0];

    /// <summary>The first of the game's own four numbers.</summary>
    public float[] Custom = [0];

    /// <summary>The sorting order within the effect.</summary>
    public int Order;

    private Color[]? palette;
    private float[]? sizes;
    private float[]? alphas;

    internal Color[] Palette => palette ??= Array.ConvertAll(Colors, Color.Hex);

    internal float SizeAt(float age) => Sample(sizes ??= Bake(SizeOverLife), age);
    internal float AlphaAt(float age) => Sample(alphas ??= Bake(AlphaOverLife), age);

    private static float Sample(float[] samples, float age) => samples[(int)(Numbers.Clamp01(age) * Samples)];

    private static float[] Bake(float[][] points)
    {
        var samples = new float[Samples + 1];
        if (points.Length == 0) Array.Fill(samples, 1);
        else
        {
            var curve = Curve.Through([.. points.Select(static point => (point[0], point[1]))]);
            for (var i = 0; i <= Samples; i++) samples[i] = curve.At((float)i / Samples);
        }
        return samples;
    }
}
