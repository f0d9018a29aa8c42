/*
 * Plays particle effects built from three rows of choices: effect, tint and picture. The
 * constructor puts a touch area over the whole part, lays the card of choices above it and fills
 * the rows. The nested EffectPlace decides when and where to play: at a press, at a new choice of
 * effect, and on a timer. Each time it calls back into Make, which reads the choices of that
 * moment.
 */
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Every particle effect in any colour and of any picture. It plays where the pointer presses, again and again.</summary>
internal sealed class EffectShow : Part
{
    private static readonly (string Name, string Color)[] Tints =
    [
        ("pink", "FF5C8A"), ("yellow", "FFD24A"), ("green", "6BCF5C"), ("blue", "62BDF5"), ("purple", "B184EE"), ("orange", "FF9445"), ("white", "FFFFFF"),
    ];

    private static readonly string[] Pictures = ["star", "shard", "circle", "heart", "leaf", "petal", "bubble", "snow", "drop"];

    private readonly Choices effect = new("Effects", Pinned(Alignment.UpperCenter, 0, -30, 940, 124));
    private readonly Choices tint = new("Tints", Pinned(Alignment.UpperCenter, 0, -150, 940, 124));
    private readonly Choices picture = new("Pictures", Pinned(Alignment.UpperCenter, 0, -270, 940, 124));

    /// <param name="stage">The effects live below it.</param>
    /// <param name="bottom">How far the choices stay away from the lower edge.</param>
    public EffectShow(SceneObject stage, float bottom) : base("Effects", new RectTransform().Fill())
    {
        // Make is only called later, from a play. It takes the first chosen name of each row,
        // which throws if a row is empty, so all three must be filled before anything plays.
        var place = new EffectPlace { Make = () => Make(stage) };
        Add(new SceneObject("Place", new RectTransform().Fill()) { new Hitbox(), place });
        Add(new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, bottom, 1000, 424)) { effect, tint, picture });
        effect.Fill([.. Resources.LoadAll<ParticleEffect>("").Select(static effect => effect.Name)]);
        tint.Fill([.. Tints.Select(static tint => tint.Name)]);
        picture.Fill(Pictures);
        // Added after Fill, so the first choice does not play here; the first frame does that.
        // Tint and picture have no such handler, so a change of them shows at the next play.
        effect.Changed.Add(_ => place.Play(new(0, 2)));
    }

    /// <summary>Told of each effect that is chosen.</summary>
    public Handlers<string> Changed => effect.Changed;

    private SceneObject Make(SceneObject stage)
    {
        // The row was filled from this same table, so the name is found.
        var color = Array.Find(Tints, one => one.Name == tint.Chosen.First()).Color;
        var item = ParticleEffect.Build(effect.Chosen.First(), tint: Color.Hex(color), picture: "effects/" + picture.Chosen.First());
        stage.Add(item);
        return item;
    }

    /// <summary>What would never end is stopped after a while.</summary>
    private sealed class EffectPlace : Component, IPressHandler
    {
        /// <summary>
        /// Serves as the limit of one play and as the pause between repeats.
        /// </summary>
        private const float LongestPlay = 2.5f;

        /// <summary>
        /// The spot of the latest play, which the timer uses again. A press moves it, and a new
        /// choice of effect sets it back to (0, 2).
        /// </summary>
        private Vector3 place = new(0, 2);

        public required Func<SceneObject> Make { get; init; }

        public void OnPress(PointerEvent e)
        {
            // Without a main camera the press has no place in the world and is ignored.
            if (Camera.Main is { } camera) Play(camera.ScreenToWorld(e.Position));
        }

        public void Play(Vector3 at)
        {
            place = at;
            var item = Make();
            // Takes over just X and Y, so the depth that comes from the camera does not reach the
            // effect.
            item.Transform.Position = new(at.X, at.Y);
            if (item.Get<ParticleSystem>() is not { } system) return;
            // Each play builds a new item, so each is removed when its system ends; otherwise the
            // repeats would pile up.
            system.Ended.Add(() => World.Destroy(item));
            system.CallLater(() => system.Stop(), LongestPlay);
        }

        protected override void OnFirstFrame()
        {
            Play(place);
            CallRepeatedly(() => Play(place), LongestPlay);
        }
    }
}
