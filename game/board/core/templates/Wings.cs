namespace Velvet.BoardCore;

/// <summary>A pair of wings that fold slowly at rest and beat in flight.</summary>
public sealed class Wings : LookPart
{
    private const float FoldTime = 2.4f;
    private const float BeatTime = 0.16f;
    private const float Folded = 0.55f;
    private const float Beaten = 0.2f;

    private float phase;
    private bool flies;

    public required SpriteRenderer Left { get; init; }
    public required SpriteRenderer Right { get; init; }

    /// <summary>The left wing in each colour.</summary>
    public List<Sprite> Pictures { get; init; } = [];

    public override void Suit(int look)
    {
        (Left.Sprite, Right.Sprite) = (Pictures[look], Pictures[look]);
        flies = false;
    }

    public override void Play(string motion) => flies |= motion == "fly";

    protected override void OnCreate() => phase = Rhythm.Next();

    protected override void OnFrame()
    {
        phase += Clock.Delta / (flies ? BeatTime : FoldTime);
        // At rest they stay spread for most of the time.
        var fold = 0.5f + 0.5f * float.Sin(2 * float.Pi * phase);
        var width = Numbers.Lerp(1, flies ? Beaten : Folded, flies ? fold : fold * fold * fold);
        Left.Transform.LocalScale = new(width, 1, 1);
        Right.Transform.LocalScale = new(-width, 1, 1);
    }
}
