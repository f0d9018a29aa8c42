/*
 * Plays a chosen effect on a board and starts it again at a fixed interval. The choice of a folder
 * fills the list of effects, and the choice of an effect calls Play, which replaces the copy on
 * the board. The path of the last effect is kept in a field, from which the Repeating component
 * plays it again.
 */
using Velvet.Assets;
using Velvet.GridCore;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>Plays an effect of the house's board over some jellies, again and again.</summary>
internal sealed class HouseEffectShow : Part
{
    private const float Again = 2.4f;
    private const float Cell = GridStage.BoardScale;
    private const float Middle = 2.2f;
    private const int Side = 7;
    /// <summary>
    /// Taken off for the folder list and put back by Play: "Effects/A/B" is listed as folder "A"
    /// with effect "B". FolderOf counts on another slash after this part.
    /// </summary>
    private const string Common = "Effects/";

    private readonly Choices folders = new("Folders", Pinned(Alignment.UpperCenter, 0, -30, 940, 124));
    private readonly Choices effects = new("Effects", Pinned(Alignment.UpperCenter, 0, -150, 940, 124));
    private readonly SceneObject board = new("Board", new Transform { LocalPosition = new(0, Middle), LocalScale = new(Cell, Cell, 1) });
    private readonly GalleryStage stage;
    private SceneObject? shown;
    private string path = "";

    public HouseEffectShow(GalleryStage stage) : base("Effects", new RectTransform().Fill())
    {
        this.stage = stage;
        stage.Things.Add(board);
        stage.Things.Add(HouseFloor.New(Side, Side, Cell, Middle));
        Add(new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 190, 1000, 304)) { folders, effects });
        // The handlers are attached before folders is filled, so that a change raised by filling
        // reaches them, first the folder's and then the effect's.
        effects.Changed.Add(name => Play($"{Common}{folders.Chosen.First()}/{name}"));
        folders.Changed.Add(folder => effects.Fill([.. Paths.Where(path => FolderOf(path) == folder).Select(path => path[(path.LastIndexOf('/') + 1)..])]));
        folders.Fill([.. Paths.Select(FolderOf).Distinct()]);
        // The lambda reads the field at each call, so a new choice is repeated without a new
        // timer.
        Item.Add(new Repeating { Act = () => Play(path) });
    }

    /// <summary>The great ones first.</summary>
    private static IEnumerable<string> Paths =>
        PooledTemplate.Rows.Select(static row => row.Path).Where(static path =>
            path.StartsWith(Common, StringComparison.Ordinal) && !path.StartsWith("Effects/Path", StringComparison.Ordinal))
        .OrderByDescending(static path => path.StartsWith("Effects/Skel", StringComparison.Ordinal));

    /// <summary>The folder of an effect, without the part that all paths begin with.</summary>
    private static string FolderOf(string path) => path[Common.Length..path.LastIndexOf('/')];

    private void Play(string effect)
    {
        // Only a new path is announced; the repeats pass the same one and stay silent.
        if (effect != path) stage.Say(effect);
        path = effect;
        // The former copy goes first, so that repeats do not pile up on the board.
        World.Destroy(shown);
        shown = Templates.Copy(Templates.Find(path)!);
        board.Add(shown);
        shown.PlayParticle();
    }

    private sealed class Repeating : Component
    {
        public required Action Act { get; init; }

        protected override void OnFirstFrame() => CallRepeatedly(Act, Again);
    }
}
