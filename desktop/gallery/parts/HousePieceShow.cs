/*
 * Lists game pieces with their skins and shows them on a grid, one sheet of 64 at a time. Choosing
 * a sheet calls Show, which clears the board, makes the copies and passes the first child to
 * Choose. A press is turned into a place in the world, and Press passes the nearest piece to
 * Choose as well. Choose remembers the piece and fills the list of its animations, from which Play
 * takes a name.
 */
using Velvet.Assets;
using Velvet.GridCore;
using Velvet.Skeletons;
using static VelvetEngine.RectTransform;

namespace Velvet.Desktop.Gallery;

/// <summary>A board full of pieces, a sheet at a time, with the animations of the one that was pressed last.</summary>
internal sealed class HousePieceShow : Part
{
    private const int Columns = 8;
    private const int Rows = 8;
    private const float Cell = GridStage.BoardScale;
    private const float PieceScale = AssetUtility.PieceScale;
    private const float Middle = 2.1f;
    private const float CellWidth = 1.64f;

    private static readonly string[] Folders = ["Level/Elements/", "Level/Obstacles/", "Level/Additions/", "Level/OutElements/", "Level/Collections/"];

    private readonly Choices sheets = new("Sheets", Pinned(Alignment.UpperCenter, 0, -30, 940, 124));
    private readonly Choices animations = new("Animations", Pinned(Alignment.UpperCenter, 0, -150, 940, 124));
    private readonly SceneObject board = new("Board", new Transform { LocalPosition = new(0, Middle), LocalScale = new(Cell, Cell, 1) });
    /// <summary>
    /// Collected once, before the body of the constructor, which needs the count to number the
    /// sheets.
    /// </summary>
    private readonly List<(string Path, string Skin)> pieces = [.. FindPieces()];
    private readonly GalleryStage stage;
    private SceneObject? pressed;

    public HousePieceShow(GalleryStage stage) : base("Pieces", new RectTransform().Fill())
    {
        this.stage = stage;
        stage.Things.Add(board);
        stage.Things.Add(HouseFloor.New(Columns, Rows, Cell, Middle));
        Add(new SceneObject("Place", new RectTransform().Fill()) { new Hitbox(), new PieceTouch { Pressed = Press } });
        Add(new Panel("Card", "kit/card", Pinned(Alignment.LowerCenter, 0, 190, 1000, 304)) { sheets, animations });
        animations.Changed.Add(Play);
        // Sheets are named from 1 and counted from 0.
        sheets.Changed.Add(sheet => Show(int.Parse(sheet) - 1));
        // Rounds up, so that a last sheet may be partly full: 64 pieces give one sheet, 65 give
        // (65 + 63) / 64 = 2, and none give no sheet.
        sheets.Fill([.. Enumerable.Range(1, (pieces.Count + Columns * Rows - 1) / (Columns * Rows)).Select(static number => $"{number}")]);
    }

    /// <summary>Each template in each of its skins; those without skins as they are.</summary>
    private static IEnumerable<(string Path, string Skin)> FindPieces()
    {
        foreach (var row in PooledTemplate.Rows.Where(static row => Array.Exists(Folders, folder => row.Path.StartsWith(folder, StringComparison.Ordinal))))
        {
            var shown = Templates.Find(row.Path)?.GetBelow<MySkeletonAnimation>(inactiveToo: true)?.skeletonDataAsset;
            // The first skeleton of some pieces is only a part of them, whose skins are none of the piece.
            var skins = shown?.Name.EndsWith(row.Path, StringComparison.Ordinal) != true
                ? []
                : shown.GetSkeletonData(false)!.skins.Select(static skin => skin.Name).Where(static name => name != "default").ToList();
            // A template with no usable skins still yields one entry, with an empty skin name that
            // tells Show to leave the skin alone.
            foreach (var skin in skins.DefaultIfEmpty("")) yield return (row.Path, skin);
        }
    }

    private void Show(int sheet)
    {
        // The children are copied to an array first, so that destroying them cannot disturb the
        // loop.
        foreach (var child in board.Transform.Children.ToArray()) World.Destroy(child.Owner);
        foreach (var (i, (path, skin)) in pieces.Skip(sheet * Columns * Rows).Take(Columns * Rows).Index())
        {
            // Fills from the top left, row by row downwards: index 0 lies at (-3.5, 3.5), index 9
            // at (-2.5, 2.5).
            var place = new Vector3(i % Columns - (Columns - 1) / 2f, (Rows - 1) / 2f - i / Columns, 0);
            var piece = NewPiece(path, place);
            // The last part of the path and the skin, which Choose announces later. TrimEnd drops
            // the blank left by an empty skin.
            piece.Name = $"{path[(path.LastIndexOf('/') + 1)..]} {skin}".TrimEnd();
            board.Add(piece);
            if (skin == "" || piece.GetBelow<MySkeletonAnimation>()?.Skeleton is not { } skeleton) continue;
            // The skin comes before the setup pose, so that the pose is taken with the new skin in
            // place.
            skeleton.SetSkin(skin);
            skeleton.SetToSetupPose();
        }
        Choose(board.Transform.Children.Select(static child => child.Owner).FirstOrDefault());
    }

    /// <summary>A piece that covers several cells is shown smaller, in the middle of a single one.</summary>
    private static SceneObject NewPiece([Names<SceneObject>] string path, Vector3 place)
    {
        var piece = Templates.Copy(Templates.Find(path)!);
        // Starts at one cell, so that small pieces are never enlarged; the loop and the picture
        // below can only raise it.
        var cells = 1f;
        var ahead = 0f;
        foreach (var skeleton in piece.GetAllBelow<MySkeletonAnimation>())
        {
            // Skeletons of several cells stand on their first one.
            var drawn = MathF.Round(skeleton.skeletonDataAsset!.GetSkeletonData(false)!.width / CellWidth);
            // A skeleton 3.28 wide counts as 3.28 / 1.64 = 2 cells. At scale 1 its middle is then
            // (2 - 1) / 2 = 0.5 cells from the first one.
            ahead = MathF.Max(ahead, (drawn - 1) / 2 * skeleton.Transform.LocalScale.X);
            cells = MathF.Max(cells, drawn * skeleton.Transform.LocalScale.X);
        }
        // Pieces drawn with a sprite are measured by the height of their first picture.
        if (piece.GetBelow<SpriteRenderer>() is { Sprite: { } picture } shown) cells = MathF.Max(cells, picture.Size.Y * shown.Transform.LocalScale.Y * PieceScale);
        // The offset shrinks with the piece: 0.5 ahead in a piece of 2 cells moves it by 0.25 to
        // the left and down, and its scale is halved.
        piece.Transform.LocalPosition = place - new Vector3(ahead / cells, ahead / cells, 0);
        piece.Transform.LocalScale = new(PieceScale / cells, PieceScale / cells, 1);
        return piece;
    }

    private void Press(Vector3 at)
    {
        // Undoes the position and scale of the board, so that the press can be compared with the
        // local positions of the pieces.
        var place = (at - board.Transform.Position) / Cell;
        // There is no limit to the distance, so a press beside the board chooses the nearest piece
        // too. An empty board gives null.
        Choose(board.Transform.Children.Select(static child => child.Owner).MinBy(item => ((Vector2)item.Transform.LocalPosition - (Vector2)place).Length));
    }

    private void Choose(SceneObject? piece)
    {
        pressed = piece;
        // With no piece, pressed is cleared and the list of animations stays as it was.
        if (piece == null) return;
        stage.Say(piece.Name);
        var data = piece.GetBelow<MySkeletonAnimation>()?.skeletonDataAsset?.GetSkeletonData(false);
        // A piece without skeleton data empties the list, so that no animation of the former piece
        // is offered.
        animations.Fill([.. data?.animations.Select(static animation => animation.Name) ?? []]);
    }

    /// <summary>
    /// The name comes from the list filled for the pressed piece, so both have to change together,
    /// as they do in Choose.
    /// </summary>
    private void Play([Names<MySkel.Animation>] string animation) => pressed?.GetBelow<MySkeletonAnimation>()?.Owner.ShowSkelAnim(animation, loop: true);

    private sealed class PieceTouch : Component, IPressHandler
    {
        public required Action<Vector3> Pressed { get; init; }

        public void OnPress(PointerEvent e)
        {
            // Without a main camera the place cannot be worked out, and the press is ignored.
            if (Camera.Main is { } camera) Pressed(camera.ScreenToWorld(e.Position));
        }
    }
}
