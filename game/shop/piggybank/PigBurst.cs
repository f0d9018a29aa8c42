using static VelvetEngine.RectTransform;

namespace Velvet.Shop;

/// <summary>What is left of the pig, with its upper half flying about and its gems leaping out of it.</summary>
internal sealed class PigBurst : Part
{
    private const float Gravity = 2400;

    /// <summary>Where the pig is open, from the middle of its picture.</summary>
    private const float Rim = 60;

    /// <summary>What flies away once: picture, size, speed to the side and upwards, turns a second.</summary>
    [Names<Sprite>]
    private static readonly (string Picture, float Size, float Aside, float Up, float Turns)[] Shards =
    [
        ("daily/pig-ear", 170, -560, 1250, -0.7f), ("daily/pig-ear", 170, 560, 1320, 0.8f),
        ("daily/pig-shard-1", 130, -380, 1620, 1.1f), ("daily/pig-shard-2", 120, 360, 1560, -0.9f),
        ("daily/pig-shard-3", 110, -720, 940, 0.6f), ("daily/pig-shard-1", 96, 740, 1010, -1.2f),
        ("daily/pig-shard-2", 84, -160, 1780, 0.9f), ("daily/pig-shard-3", 90, 190, 1700, -0.7f),
    ];

    private const int Gems = 18;
    private const float GemTime = 1.5f;

    public PigBurst(string name, RectTransform place) : base(name, place)
    {
        Add(new Jump { From = 0.3f });
        for (var i = 0; i < Gems; i++)
        {
            // Spread without gaps and without a pattern that could be seen.
            var (aside, up) = (i * 0.618f % 1 - 0.5f, i * 0.755f % 1);
            Add(new Icon("Gem", "icons/gem", At(0, Rim, 70 + 50 * up, 70 + 50 * up))
            {
                new Leap
                {
                    Start = new(220 * aside, Rim),
                    Speed = new(820 * aside, 1250 + 500 * up),
                    Turns = aside,
                    Delay = i * GemTime / Gems,
                    Again = GemTime,
                },
            });
        }
        Add(new Icon("Pig", "daily/pig-broken", new RectTransform().Fill()) { new Shop.Breathing() });
        foreach (var (picture, size, aside, up, turns) in Shards)
            Add(new Icon("Shard", picture, At(0, Rim, size, size))
            {
                new Leap { Start = new(0.25f * aside, 2 * Rim), Speed = new(aside, up), Turns = turns },
            });
    }

    /// <summary>Flies up and falls, once or again and again. It is not seen before its time.</summary>
    private sealed class Leap : Component
    {
        private readonly float begun = Clock.Now;

        public required Vector2 Start { get; init; }
        public required Vector2 Speed { get; init; }
        public float Turns { get; init; }
        public float Delay { get; init; }

        /// <summary>Seconds from one leap to the next; 0 for a single one.</summary>
        public float Again { get; init; }

        protected override void OnFrame()
        {
            var age = Clock.Now - begun - Delay;
            if (Again > 0 && age > 0) age %= Again;
            var rect = (RectTransform)Transform;
            rect.LocalScale = Vector3.One * float.Clamp(age * 8, 0, 1);
            if (age <= 0) return;
            rect.AnchoredPosition = Start + Speed * age - new Vector2(0, Gravity / 2 * age * age);
            rect.LocalAngles = new(0, 0, 360 * Turns * age % 360);
        }
    }
}
