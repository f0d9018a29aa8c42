/*
 * Turns the model of a board into scene objects when OnFirstFrame calls Build, so the model has to
 * be set by then. Build lets BuildCell make what each visible cell holds, then adds what needs
 * those views or belongs to no single cell. Views go into the maps that the rest of Grid searches,
 * and most objects hang in a layer from GetHolder. On the way the lists of lamps and of things
 * beside the board are filled; later steps read them, so the order in Build matters.
 */
using JxCore;
using Velvet.Assets;
using Velvet.Skeletons;

namespace Velvet.GridCore;

/// <summary>Makes all that a board shows at first.</summary>
public sealed partial class Grid
{
    /// <summary>Tiles take turns, as on a draughtboard.</summary>
    [Names<Sprite>]
    private static readonly string[] TilePictures = ["grid/floor-a", "grid/floor-b"];

    /// <summary>The threads between neighbouring buttons, from the lower or left one to the other.</summary>
    [Fresh] public Dictionary<(GridPosition, GridPosition), MySkeletonAnimation> buttonLines { get; } = [];

    /// <summary>
    /// Null while there is no current level; tiles and water then stay unmasked.
    /// </summary>
    private static GridMask? Mask => LevelController.current?.gridMask;

    /// <summary>A board without its model.</summary>
    public static SceneObject Template() => new("Grid") { new Grid(), new BoxCollider(), new TouchSimulator() };

    private void Build()
    {
        foreach (var line in model.borders.Values)
            foreach (var border in line.Values)
                borders.Add(border, AssetUtility.CreateBorderView(border, mask: true));
        // Has to come before the lamps: BuildPiece fills the lists that HasLamps counts, and the
        // lamp roads hang under tiles that they find by name.
        foreach (var cell in VisibleCells()) BuildCell(cell);
        if (HasLamps) BuildLampRoads();
        foreach (var cell in VisibleCells()) BuildButtonLines(cell);
        foreach (var hidden in model.collections) BuildCollection(hidden);
        foreach (var nozzle in model.outBubbleNozzles) BuildNozzle(nozzle);
        foreach (var portal in model.portals.Values) BuildPortal(portal);
        if (model.HasWater) BuildWater();
        BuildCorners();
        // BuildCell leaves chains out; this controller gets the whole model and the obstacle layer
        // instead.
        chainController = new();
        chainController.Init(model, GetHolder(GridHolderType.Obstacles));
        if (model.trainModel.IsActive()) BuildTrain();
        // Comes last because it shows or hides at once what BuildNozzle and BuildExit have put
        // into beside.
        FollowCamera();
    }

    /// <summary>
    /// Runs lazily, from the lowest row up and from left to right, and asks the model afresh in
    /// each loop. IsVisibleAt may be true only where GetCellAt finds a cell, as callers use the
    /// result without a null check.
    /// </summary>
    private IEnumerable<CellModel> VisibleCells()
    {
        var area = model.range;
        for (var row = area.minRow; row <= area.maxRow; row++)
            for (var col = area.minCol; col <= area.maxCol; col++)
                if (model.IsVisibleAt(row, col)) yield return model.GetCellAt(row, col)!;
    }

    private void BuildCell(CellModel cell)
    {
        BuildTile(cell);
        if (cell.addition is { } addition) AddItem(AssetUtility.CreateAddition(addition, mask: true));
        // A piece can be met from more than one cell. Only the first meeting builds it, since
        // AddItem would report a second view as an error.
        if (cell.element is { } piece && !views.ContainsKey(piece)) BuildPiece(piece);
        // What lies wholly in the camera's window starts without a mask; MaskAll gives it one when
        // the camera starts to move.
        if (cell.obstacle is { type: not ObstacleType.Chain } obstacle && !views.ContainsKey(obstacle))
            AddItem(AssetUtility.CreateObstacle(obstacle, mask: !IsWhollySeen(obstacle.range)));
        if (cell.conveyor is { } belt) BuildConveyor(belt);
        if (cell.roadNodeModel is { } node) AddRoadNodeView(AssetUtility.CreateRoadNodeView(node));
        if (cell.dyeRug is { } rug) AddDyeRugView(AssetUtility.CreateDyeRug(rug, mask: true));
        if (cell.isExit) BuildExit(cell);
        if (cell.hasJam) AddJamView(cell, AssetUtility.CreateJamView(cell, mask: true));
        // Only the corner cell builds the curtain, so one that hangs over several cells gets a
        // single view.
        if (cell.isCellInCurtainLeftCornor && AssetUtility.CreateCurtain(cell.Curtain!) is { } curtain)
        {
            curtain.AdjustZOrder(this);
            AddCurtain(cell.Curtain!, curtain);
        }
    }

    private void BuildTile(CellModel cell)
    {
        // The low bit of row plus column picks the picture: row 2, column 3 gives 5 and so
        // floor-b, while its four neighbours have even sums and get floor-a.
        var tile = new SceneObject(TileName(cell.row, cell.col))
        {
            new SpriteRenderer { Sprite = Resources.Picture(TilePictures[(cell.row + cell.col) & 1]), Height = 1 },
        };
        tile.Transform.HangIn(GetHolder(GridHolderType.Tiles), new(cell.col, cell.row, 0));
        Mask?.MaskSceneObject(tile);
    }

    private void BuildPiece(ElementModel piece)
    {
        AddItem(AssetUtility.CreateElement(piece, mask: !piece.IsGridUnMasked && !IsWhollySeen(piece.range)));
        if (piece.type is ElementType.Lampe) lampeList.Add(piece);
        if (piece.type is ElementType.PowerSupply) powerSupplyList.Add(piece);
    }

    /// <summary>Nothing of it can reach out of the camera's window.</summary>
    private static bool IsWhollySeen(GridRange range) => GridCamera.current?.viewport?.IsIn(range) ?? true;

    private void BuildButtonLines(CellModel cell)
    {
        if (cell.element is not { isButton: true } button) return;
        // Looks only one row up and one column to the right, so a pair is found once, from its
        // lower or left button.
        foreach (var to in new[] { cell.pos.Add(1, 0), cell.pos.Add(0, 1) })
        {
            if (model.GetCellAt(to)?.element is not { isButton: true } other || other.subType != button.subType) continue;
            if (AssetUtility.CreateButtonLine() is not { } line || line.GetBelow<MySkeletonAnimation>() is not { } thread) continue;
            var place = line.Transform;
            // Halfway between both cells: from row 2, column 3 a thread to column 4 lies flat at
            // (3.5, 2), and one to row 3 stands upright at (3, 2.5).
            place.HangIn(GetHolder(GridHolderType.Elements), new((cell.col + to.col) / 2f, (cell.row + to.row) / 2f, 0.1f));
            place.LocalScale = new(0.8f, 0.8f, 1);
            place.LocalAngles = new(0, 0, to.row == cell.row ? 0 : 90);
            buttonLines[(cell.pos, to)] = thread;
        }
    }

    private void BuildNozzle(OutBubbleNozzleModel nozzle)
    {
        if (AssetUtility.CreateOutBubbleNozzle(nozzle, mask: false) is not { } view) return;
        AddItem(view);
        // The nozzle has no mask, and MaskAll passes it over, so it is switched on and off with
        // its target cell instead.
        beside.Add((nozzle.targetPos, view.Owner));
    }

    private void BuildPortal(Portal portal)
    {
        // Both ends must be there; with one missing, the portal is logged and neither end is
        // drawn.
        if (portal is not { teleIn: { } entrance, teleOut: { } exit })
        {
            JxDebug.LogErrorFormat(
                "Invalid Portal id:{0} in:{1} out:{2}", portal.id, portal.teleIn?.pos.ToString() ?? "null", portal.teleOut?.pos.ToString() ?? "null");
            return;
        }
        AssetUtility.CreatePortal(entrance)?.Transform.SetParent(GetHolder(GridHolderType.OutElements), keepWorld: false);
        AssetUtility.CreatePortal(exit)?.Transform.SetParent(GetHolder(GridHolderType.OutElements), keepWorld: false);
    }

    /// <summary>An arrow on the edge over which pieces leave.</summary>
    private void BuildExit(CellModel cell)
    {
        if (AssetUtility.CreateExit(cell) is not { } arrow) return;
        beside.Add((cell.pos, arrow));
        // Half a cell from the middle is the edge: row 0, column 4 with direction (0, -1) puts the
        // arrow at (4, -0.5).
        arrow.Transform.HangIn(GetHolder(GridHolderType.OutElements), new Vector2(cell.col, cell.row) + cell.rawDirection * 0.5f);
        arrow.Transform.LocalAngles = new(0, 0, DirectionUtil.v2ToDir(cell.rawDirection) switch
        {
            Direction.Up => 180,
            Direction.Left => 270,
            Direction.Right => 90,
            _ => 0,
        });
    }

    private void BuildConveyor(Conveyor belt)
    {
        var name = Conveyor.GetConveyorViewResource(belt.isTurn);
        if (AssetUtility.CreateConveyor(name, belt.pos, belt.outDirection, belt.isTurn && !belt.isClockWise, belt.isLowered) is not { } piece) return;
        piece.Name = $"{name}.{KeyOf(belt.pos.row, belt.pos.col)}";
        var view = new ConveyorView { model = belt };
        piece.Add(view);
        piece.Transform.SetParent(GetHolder(GridHolderType.Conveyors), keepWorld: false);
        // Kept by position, not by model, so a second belt on the same cell would replace this
        // entry.
        conveyors[belt.pos] = view;
        if (belt is { isTeleIn: true, isLowered: true }) BuildBeltBelow(belt);
    }

    /// <summary>A belt that dives under another one goes on there.</summary>
    private void BuildBeltBelow(Conveyor belt)
    {
        // X counts columns and Y rows: from row 2, column 3 the direction (1, 0) leads to row 2,
        // column 4. The piece there is only a picture, without a ConveyorView or an entry in
        // conveyors.
        var at = belt.pos.Add((int)belt.outDirection.Y, (int)belt.outDirection.X);
        var name = Conveyor.GetConveyorViewResource(false);
        if (AssetUtility.CreateConveyor(name, at, belt.outDirection, false, lowered: true) is not { } piece) return;
        piece.Name = $"{name}_under{KeyOf(at.row, at.col)}";
        piece.Transform.SetParent(GetHolder(GridHolderType.Conveyors), keepWorld: false);
    }

    private void BuildWater()
    {
        foreach (var area in model.cameraTargets.Values)
        {
            var water = new WaterView(area, Mask);
            waters.Add(water);
            new SceneObject("Water") { water }.Transform.SetParent(Transform, keepWorld: false);
        }
        foreach (var cell in VisibleCells())
        {
            // Only filled cells with nothing visible below can have round corners, and only on a
            // side without a visible neighbour. They all hang on the first water, so a board with
            // such a corner needs at least one camera target.
            if (!cell.isFill || model.IsVisibleAt(cell.row - 1, cell.col)) continue;
            foreach (var side in new[] { -1, 1 })
                if (!model.IsVisibleAt(cell.row, cell.col + side)) waters[0].Owner.Add(WaterView.NewCorner(cell, side, Mask));
        }
    }

    private void BuildCorners()
    {
        if (model.cornerModel is not { } corners || corners.itemChecker.BundleType() is not ElementType.CottonCandy) return;
        // Must be set before the update below, which skips the views while cornerItemGrid is null.
        // On boards that return above it stays null.
        cornerItemGrid = new(GetHolder(GridHolderType.Foams), corners);
        UpdateCornerItemViews(model.activeRange);
    }

    /// <summary>
    /// Runs only for an active train model; otherwise toyTrain stays null, and its users have to
    /// expect that.
    /// </summary>
    private void BuildTrain()
    {
        toyTrain = new();
        new SceneObject("ToyTrain") { toyTrain }.Transform.SetParent(Transform, keepWorld: false);
        toyTrain.Init(model.trainModel);
    }

    /// <summary>
    /// Lamp roads find their tile by this name, as in "Tile2_3/LightRoad", so tiles must not be
    /// renamed.
    /// </summary>
    private static string TileName(int row, int col) => $"Tile{row}_{col}";
}
