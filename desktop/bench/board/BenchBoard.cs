/*
 * Keeps a nine by nine array of jellies and turns touches into breaks, swaps or whatever tool the
 * panel has chosen. Press remembers a cell; Drag turns it into a swap once the pointer is far
 * enough away and forgets it; otherwise Release uses the chosen tool on it. Each frame may break a
 * random jelly and then lets the columns fall, but only once the pools are preloaded. Break goes
 * through Take, which hands out resting jellies only, so a falling piece counts as absent for
 * touches and breaks alike.
 */
using JxCore;
using Velvet.Assets;
using Velvet.Desktop.Staging;
using Velvet.Skeletons;

namespace Velvet.Desktop.Bench;

/// <summary>
/// Jellies in a square of cells. A click does what the panel says, a drag swaps two, and what is gone is filled up from above.
/// The space bar breaks ten a second.
/// </summary>
internal sealed partial class BenchBoard : Component
{
    public const int Side = 9;

    /// <summary>What the frame surrounds is a little larger than the cells.</summary>
    private const float Opening = Side + 0.33f;
    private const float BreakTime = 0.3f;
    private const int StepsPerBreak = 6;

    /// <summary>
    /// Indexed by column, then by row from the bottom. Null is an empty cell; a jelly may be
    /// entered here while it still falls, so check IsFalling before using it.
    /// </summary>
    private readonly Jelly?[,] cells = new Jelly?[Side, Side];
    private readonly BoardWindow window = new(Opening);
    private SceneObject pieces = null!;
    /// <summary>
    /// May lie outside the board, as CellAt does not clamp; CellOf and Take check the range.
    /// </summary>
    private (int X, int Y)? pressed;
    private bool breaksAlone;

    public required BenchPanel Panel { get; init; }

    public int Breaks { get; private set; }

    protected override void OnCreate()
    {
        Panel.Board = this;
        LayFloor();
        for (var x = 0; x < Side; x++) pauses[x] = Ripple * x;
        Owner.Add(pieces = new SceneObject("Pieces"));
        Owner.Add(effects = new SceneObject("Effects"));
        effects.Transform.LocalPosition = new(0, 0, -15);
        Owner.Get<TouchSimulator>()!.RegisterEventHandler(Press, Drag, Release, null);
    }

    protected override void OnFrame()
    {
        if (Pointer.Pressed(Key.Space)) breaksAlone = !breaksAlone;
        // Jellies come from the pools, so nothing breaks or falls before preloading is complete.
        // The space bar is read above this line and therefore counts even while loading.
        if (SceneObjectPoolManager.instance is not { preloadProgress: 1 }) return;
        // A draw that hits an empty cell or a falling jelly breaks nothing, so ten a second is the
        // upper bound.
        if (breaksAlone && Clock.Step % StepsPerBreak == 0) Break(RandomSource.Range(0, Side), RandomSource.Range(0, Side));
        for (var x = 0; x < Side; x++) LetFall(x);
    }

    /// <summary>Breaks one jelly with its effect and sound.</summary>
    private void Break(int x, int y)
    {
        if (Take(x, y) is not { } jelly) return;
        Breaks++;
        jelly.Play("eliminate", loop: false);
        AssetUtility.PoolDestroy(jelly.Item, BreakTime);
        Show($"Effects/Particle/brick_eliminate/brick{jelly.Colour}_eliminate", jelly.Place, 1);
        // Breaks has already been raised, so the first break plays match_2 and the fifth match_1.
        Sounds.PlayLimited($"match_{1 + Breaks % 5}");
    }

    /// <summary>Takes a resting jelly out of its cell.</summary>
    private Jelly? Take(int x, int y)
    {
        if (x is < 0 or >= Side || y is < 0 or >= Side || cells[x, y] is not { IsFalling: false } jelly) return null;
        cells[x, y] = null;
        // Starts the column's wait afresh with each jelly taken.
        pauses[x] = FallPause;
        return jelly;
    }

    private void Press(Vector2 at)
    {
        pressed = CellAt(at);
        CellOf(pressed)?.Play("select", loop: true);
    }

    /// <summary>
    /// Measures from the centre of the pressed cell, not from where the press began. An offset of
    /// (0.7, -0.2) swaps with the right neighbour; a tie between the axes goes to the vertical one.
    /// </summary>
    private void Drag(Vector2 at)
    {
        if (pressed is not { } from) return;
        var way = at - (Vector2)PlaceOf(from.X, from.Y);
        if (MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y)) < 0.6f) return;
        pressed = null;
        var isAcross = MathF.Abs(way.X) > MathF.Abs(way.Y);
        Swap(from, isAcross ? (from.X + MathF.Sign(way.X), from.Y) : (from.X, from.Y + MathF.Sign(way.Y)));
    }

    private void Release(Vector2 at)
    {
        if (pressed is not { } cell) return;
        pressed = null;
        CellOf(cell)?.Play("still", loop: true);
        Use(Panel.Tool, cell.X, cell.Y);
    }

    private Jelly? CellOf((int X, int Y)? cell) =>
        cell is { X: >= 0 and < Side, Y: >= 0 and < Side } at && cells[at.X, at.Y] is { IsFalling: false } jelly ? jelly : null;

    private void LayFloor()
    {
        Owner.Add(window.Item);
        Owner.Add(Stage.NewPanel("kit/board", new(Opening, Opening), order: -3, pixelsPerUnit: 1));
        for (var i = 0; i < Side * Side; i++)
        {
            // Alternating by the running index gives a chequered floor only because Side is odd:
            // row 1 starts at index 9 and so with the other picture.
            var cell = Stage.NewPicture(i % 2 == 0 ? "kit/cell-a" : "kit/cell-b", 1, order: -2);
            cell.Transform.LocalPosition = PlaceOf(i % Side, i / Side);
            Owner.Add(cell);
        }
    }

    /// <summary>
    /// Floor, not a bare cast, keeps points left of the board out: -4.6 + 4.5 is -0.1, which
    /// becomes -1, while a cast would give column 0.
    /// </summary>
    private static (int X, int Y) CellAt(Vector2 at) => ((int)MathF.Floor(at.X + Side / 2f), (int)MathF.Floor(at.Y + Side / 2f));
    /// <summary>
    /// Integer division makes 4 of 9 / 2, so cell 4 is centred on 0 and cell 0 on -4. The row is a
    /// float so that a falling jelly can stand between two rows.
    /// </summary>
    private static Vector3 PlaceOf(int x, float y) => new(x - Side / 2, y - Side / 2);

    /// <summary>A piece on the board and how it falls.</summary>
    private sealed class Jelly(SceneObject item, int colour)
    {
        private readonly MySkeletonAnimation skeleton = item.Get<MySkeletonAnimation>()!;

        public SceneObject Item => item;
        public int Colour => colour;
        public Vector3 Place => item.Transform.LocalPosition;

        /// <summary>Rows above the lowest one.</summary>
        public float Height { get; set; }
        public float Speed { get; set; }
        /// <summary>
        /// True from the start, so a new jelly cannot be taken or selected until it has landed.
        /// </summary>
        public bool IsFalling { get; set; } = true;

        /// <summary>Seconds until it follows the one below.</summary>
        public float Wait { get; set; }

        public void Dress() => skeleton.Skeleton!.SetSkin($"brick{colour}_0");

        /// <summary>Comes from under the frame.</summary>
        public void EnterThrough(BoardWindow window) => window.Cut(skeleton, isEntering: Height > Side - 1);

        /// <summary>What does not loop ends in breathing.</summary>
        public void Play(string animation, bool loop)
        {
            skeleton.state!.SetAnimation(0, animation, loop);
            // A jelly that is being eliminated gets no breathing afterwards, since it is on its
            // way back to the pool.
            if (!loop && animation != "eliminate") skeleton.state.AddAnimation(0, "still", true, 0);
        }
    }
}
