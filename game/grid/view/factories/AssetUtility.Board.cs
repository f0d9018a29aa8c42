using Velvet.Actions;
using Velvet.GridCore;
using Velvet.Skeletons;

namespace Velvet.Assets;

/// <summary>
/// What lies on the map's boards. A view stands at its cell, column by row, and holds an animated object from a pool, which goes back there;
/// kinds whose template has a view of its own are that object themselves.
/// </summary>
public static partial class AssetUtility
{
    /// <summary>Words of praise over the board.</summary>
    public static ComboAnim? CreateComboAnim() => InstantiatePrefab("Level/Grid/SkelCombo")?.Get<ComboAnim>();

    /// <summary>Pieces are drawn with 164 pixels a cell.</summary>
    public const float PieceScale = 0.61f;

    /// <summary>Just in front of the belt.</summary>
    private const float SignDepth = -0.001f;

    private const string Additions = "Level/Additions/SkelAddition";

    /// <summary>Which of a bomb's places for sparkles each kind uses: two at its sides, two at its ends, the small square and the large one.</summary>
    private static readonly Dictionary<BombType, int[]> Sparkles = new()
    {
        [BombType.Horizontal] = [0, 1],
        [BombType.Vertical] = [2, 3],
        [BombType.Square] = [4],
        [BombType.Cross] = [5],
    };

    private static GridMask? Mask => LevelController.current?.gridMask;

    /// <summary>The view of a piece; none for a kind that is not shown.</summary>
    public static Element? CreateElement(ElementModel model, bool mask = false)
    {
        var look = PieceLooks.Of(model.type);
        if (look.HasOwnView) return CreateElement<Element>(model, mask, 1, PieceScale);
        var path = model.isBomb && model.subType == (int)BombType.BigBomb2x2 ? "Level/Elements/BigBomb2x2" : look.Path;
        Element view = model.type is ElementType.Fairy ? new ElementFairy() : new Element();
        if (Hold(path, model.name, model.position) is not { } skeleton) return null;
        skeleton.StopAllActions();
        Bind(view, skeleton, model, mask);
        if (model.isBook) DressBook(model, skeleton);
        view.Owner.Active = !model.isCottonCandy;
        if (model.isBomb) InitBombSparkle(view);
        return view;
    }

    /// <summary>The view that stands on a piece's own template.</summary>
    public static T? CreateElement<T>(ElementModel model, bool mask, float resAlpha, float resScale) where T : Element
    {
        if (InstantiatePrefab(model.GetResPath()) is not { } item || item.Get<T>() is not { } view) return null;
        item.Name = "Skel" + model.name;
        item.SetAlpha(resAlpha);
        Place(item, new(model.col, model.row, 0), resScale);
        item.StopAllActions();
        (view.model, view.isGridMasked, view.pooledObj) = (model, mask, item);
        return view;
    }

    public static Obstacle? CreateObstacle(ObstacleModel model, bool mask) => Create(new Obstacle(), model.kind.Path, model, mask);

    public static OutBubbleNozzle? CreateOutBubbleNozzle(OutBubbleNozzleModel model, bool mask) =>
        Create(new OutBubbleNozzle(), "Level/OutElements/SkelOutBubbleNozzle", model, mask);

    /// <summary>None for layers that have no view.</summary>
    public static Addition? CreateAddition(AdditionModel model, bool mask)
    {
        if (Hold(Additions, model.name, model.position) is not { } skeleton) return null;
        var holder = skeleton.Transform.Parent!.Owner;
        if (Addition.Factory.Create(holder, model.type) is not { } view)
        {
            PoolDestroy(skeleton);
            World.Destroy(holder);
            return null;
        }
        (view.model, view.isGridMasked, view.pooledObj) = (model, mask, skeleton);
        return view;
    }

    public static JamView? CreateJamView(CellModel cellModel, bool mask)
    {
        if (Hold(Additions, "Jam", cellModel.pos) is not { } skeleton) return null;
        var view = new JamView { model = cellModel };
        skeleton.Transform.Parent!.Owner.Add(view);
        view.UpdateSkin("Jam_1");
        return Masked(view, skeleton, mask);
    }

    public static DyeRugView? CreateDyeRug(DyeRug model, bool mask)
    {
        if (Hold(Additions, "DyeRug" + model.color, model.pos) is not { } skeleton) return null;
        var view = new DyeRugView();
        skeleton.Transform.Parent!.Owner.Add(view);
        view.model = model;
        return Masked(view, skeleton, mask);
    }

    /// <summary>A wall, in the middle of the edge that it stands on.</summary>
    public static BorderView? CreateBorderView(BorderModel model, bool mask)
    {
        if (Hold("Level/Elements/BarrierWall", "Border", default) is not { } skeleton) return null;
        var holder = skeleton.Transform.Parent!.Owner;
        holder.Transform.LocalPosition = new(model.key2 / 2f, model.key1 / 2f, 0);
        // The picture lies across; walls between two columns stand.
        holder.Transform.LocalAngles = new(0, 0, model.key2 % 2 == 0 ? 0 : 90);
        var view = new BorderView { model = model };
        holder.Add(view);
        view.Refresh();
        return Masked(view, skeleton, mask);
    }

    public static CurtainView? CreateCurtain(CurtainModel model)
    {
        if (InstantiatePrefab("Level/Elements/SkelCurtain") is not { } curtain || curtain.Get<CurtainView>() is not { } view) return null;
        curtain.Name = "Curtain";
        curtain.Transform.LocalPosition = new(model.col, model.row, 0);
        view.model = model;
        return view;
    }

    /// <summary>A part of the toy train's track: straight, or turning between its two sides.</summary>
    public static RoadNodeView? CreateRoadNodeView(RoadNodeModel model)
    {
        const NextRoadNodeDirection Up =
            NextRoadNodeDirection.Up, Down = NextRoadNodeDirection.Down, Left = NextRoadNodeDirection.Left, Right = NextRoadNodeDirection.Right;
        var (name, turn) = (model.entrySide | model.exitSide) switch
        {
            Up or Down or Up | Down => ("RoadNodeNormal", 90),
            Up | Left => ("RoadNodeTurn", 0),
            Down | Left => ("RoadNodeTurn", 90),
            Up | Right => ("RoadNodeTurn", 270),
            Down | Right => ("RoadNodeTurn", 180),
            _ => ("RoadNodeNormal", 0),
        };
        if (Hold("Level/TrainTracks/" + name, model.ToString(), model.position, 1) is not { } track) return null;
        track.Transform.LocalAngles = new(0, 0, turn);
        var view = new RoadNodeView { model = model };
        track.Transform.Parent!.Owner.Add(view);
        return Masked(view, track, true);
    }

    public static PortalView? CreatePortal(CellModel model)
    {
        if (LayPortal("Level/OutElements/Teleporters", model) is not { } portal) return null;
        portal.Transform.LocalScale = new(PieceScale, PieceScale, 1);
        return portal;
    }

    public static SceneObject? CreateExit(CellModel model)
    {
        if (InstantiatePrefab("Level/OutElements/ArrowDown") is not { } arrow) return null;
        arrow.Name = $"Exit.{model.row}_{model.col}";
        arrow.Transform.LocalPosition = new(model.col, model.row, 0);
        arrow.ShowSkelAnim("still", loop: true);
        return arrow;
    }

    /// <summary>A piece of a belt. The drawings lead to the left.</summary>
    public static SceneObject? CreateConveyor(
        [Names<SceneObject>("Level/Conveyor/")] string name, GridPosition pos, Vector2 outDirection, bool isCounterClockWiseTurn, bool lowered)
    {
        if (InstantiatePrefab("Level/Conveyor/" + name) is not { } belt) return null;
        // A hair wider than its cell, so that no seam shows.
        const float Wide = 165 / 164f;
        belt.Transform.LocalPosition = new(pos.col, pos.row, lowered ? 0.1f : 0);
        belt.Transform.LocalScale = new(isCounterClockWiseTurn ? -Wide : Wide, Wide, 1);
        var turn = DirectionUtil.v2ToDir(outDirection) switch { Direction.Up => -90, Direction.Right => 180, Direction.Down => 90, _ => 0 };
        belt.Transform.LocalAngles = new(0, 0, isCounterClockWiseTurn ? turn + 180 : turn);
        if (belt.GetBelow<Nodding>() is { } sign) PointOn(sign, belt.Transform, outDirection);
        Mask?.MaskSceneObject(belt);
        return belt;
    }

    /// <summary>The sign of a belt stands where it leads on to the next cell, below the faces or beside them.</summary>
    private static void PointOn(Nodding sign, Transform belt, Vector2 way)
    {
        const float Edge = 0.5f, BesideFaces = 0.3f, Nod = 0.08f;
        var place = way * Edge + (way.Y == 0 ? new Vector2(0, -BesideFaces) : new Vector2(BesideFaces, 0));
        (sign.Start, sign.Way) = (new Vector3(Inside(place).X, Inside(place).Y, SignDepth), Inside(way) * Nod);
        sign.Transform.LocalAngles = new(0, 0, Vector2.SignedAngle(new(1, 0), Inside(way)));

        Vector2 Inside(Vector2 seen)
        {
            var unturned = (Quaternion.AboutZ(-belt.LocalAngles.Z) * (Vector3)seen).XY;
            return new(unturned.X / belt.LocalScale.X, unturned.Y / belt.LocalScale.Y);
        }
    }

    public static SceneObject? CreateCollection([Names<SceneObject>("Level/")] string name)
    {
        var hidden = InstantiatePrefab("Level/" + name);
        Mask?.MaskSceneObject(hidden);
        return hidden;
    }

    /// <summary>A bubble by itself.</summary>
    public static SceneObject? CreateBubble(bool mask)
    {
        if (InstantiatePrefab(PieceLook.Shared) is not { } bubble) return null;
        bubble.Name = "SkelBubble";
        bubble.SetAlpha(1);
        Place(bubble, Vector3.Zero, PieceScale);
        bubble.InitSkelAnim("Bubble", "still", loop: false);
        Paint(bubble, mask);
        return bubble;
    }

    /// <summary>The thread between two buttons.</summary>
    public static SceneObject? CreateButtonLine() => InHolder("ButtonLine", "Level/Elements/SkelButtonLine", 1);

    /// <summary>The light below a piece that carries it on.</summary>
    public static SceneObject? CreateLightRoad() => InHolder("LightRoad", "Level/Road/LightRoad", 1);

    /// <summary>Marks the piece that is chosen for a swap.</summary>
    public static SceneObject? CreateSelectAnim() => InHolder("SelectAnim", "Level/Grid/SkelSelect", PieceScale);

    private static PortalView? LayPortal([Names<SceneObject>] string path, CellModel model)
    {
        if (InstantiatePrefab(path) is not { } portal) return null;
        portal.Name = $"Portal.{model.row}_{model.col}";
        portal.Transform.LocalPosition = new(model.col, model.row, 0);
        var view = portal.GetOrAdd<PortalView>();
        view.model = model;
        Mask?.MaskSceneObject(portal);
        return view;
    }

    private static T? Create<T>(T view, [Names<SceneObject>] string path, ItemModel model, bool mask) where T : ItemView
    {
        if (Hold(path, model.name, model.position) is not { } skeleton) return null;
        Bind(view, skeleton, model, mask);
        return view;
    }

    /// <summary>Gives the holder of a skeleton its view.</summary>
    private static void Bind(ItemView view, SceneObject skeleton, ItemModel model, bool mask)
    {
        skeleton.Transform.Parent!.Owner.Add(view);
        (view.model, view.isGridMasked, view.pooledObj) = (model, mask, skeleton);
    }

    /// <summary>An object of a path, in a holder that stands on a cell.</summary>
    private static SceneObject? Hold([Names<SceneObject>] string path, string name, GridPosition at, float scale = PieceScale)
    {
        if (InstantiatePrefab(path) is not { } item) return null;
        item.Name = "Skel" + name;
        item.SetAlpha(1);
        Place(item, Vector3.Zero, scale);
        var holder = new SceneObject(name);
        holder.Transform.LocalPosition = new(at.col, at.row, 0);
        holder.Add(item);
        return item;
    }

    private static SceneObject? InHolder(string name, [Names<SceneObject>] string path, float scale)
    {
        if (InstantiatePrefab(path) is not { } item) return null;
        item.Transform.LocalScale = new(scale, scale, scale);
        var holder = new SceneObject(name);
        holder.Add(item);
        return holder;
    }

    private static void Place(SceneObject item, Vector3 position, float scale)
    {
        item.Transform.LocalPosition = position;
        item.Transform.LocalScale = new(scale, scale, 1);
        item.Transform.LocalAngles = Vector3.Zero;
    }

    private static T Masked<T>(T view, SceneObject item, bool mask)
    {
        Paint(item, mask);
        return view;
    }

    private static void Paint(SceneObject item, bool mask)
    {
        if (mask) Mask?.MaskSceneObject(item);
        else Mask?.UnmaskSceneObject(item);
    }

    /// <summary>A bomb sparkles where its blast will go.</summary>
    private static void InitBombSparkle(Element view)
    {
        var slots = Sparkles.GetValueOrDefault((BombType)view.element!.subType, []);
        var places = view.Transform.GetChild(0).Children;
        for (var i = 0; i < places.Count; i++) places[i].Owner.Active = slots.Contains(i);
    }

    /// <summary>A book wants jellies of a colour and says how many. It is drawn for three by three cells.</summary>
    private static void DressBook(ElementModel book, SceneObject skeleton)
    {
        const float Cells = 3;
        var parts = skeleton.Transform.Children;
        if (book.targetColor is not ElementColor.None) parts[0].Owner.InitSkelAnim($"brick{(int)book.targetColor}_0", null, loop: false);
        if (parts[1].GetBelow<WorldLabel>() is { } label) label.Text = $"{book.targetNum}";
        skeleton.Transform.LocalScale = new(book.colSpan / Cells * PieceScale, book.rowSpan / Cells * PieceScale, 1);
    }
}
