namespace Velvet.GridCore;

/// <summary>A cell as levels describe it: what lies on it, and how pieces come and go. An empty record is an empty cell.</summary>
public sealed partial class CellConfig(JxJSONObject json)
{
    private static readonly JxJSONObject NoPart = ConfigJson.Of("""{"enable": false}""");

    /// <summary>What stands for a place without a record: no part of the board, with something empty of each kind.</summary>
    public CellConfig() : this(NoPart)
    {
        (addition, element, obstacle, conveyor) = (new(), new(), new(), new());
        (roadNode, dyeRug, curtain) = (new(NextRoadNodeDirection.None, NextRoadNodeDirection.None), new(), new());
    }

    public AdditionConfig? addition { get; } = json.Part("addition", static part => new AdditionConfig(part));
    public ElementConfig? element { get; } = json.Part("element", static part => new ElementConfig(part));
    public ObstacleConfig? obstacle { get; } = json.Part("obstacle", static part => new ObstacleConfig(part));
    public ConveyorConfig? conveyor { get; } = json.Part("conveyor", static part => new ConveyorConfig(part));
    public RoadNodeConfig? roadNode { get; } = json.Part("roadNode", static part => new RoadNodeConfig(part));
    public DyeRugConfig? dyeRug { get; } = json.Part("dyeRug", static part => new DyeRugConfig(part.i));
    public CurtainConfig? curtain { get; } = json.Part("curtain", static part => new CurtainConfig(part));
    public NozzleConfig? nozzle { get; } = NozzleConfig.Read(json["nozzle"]);

    /// <summary>False for a place that is not part of the board.</summary>
    public bool enable { get; } = json.GetBool("enable", true);

    /// <summary>Pieces fall through it and never rest there.</summary>
    public bool isShaft { get; } = json.GetBool("isShaft");

    /// <summary>Pieces can leave the board here.</summary>
    public bool isExit { get; } = json.GetBool("isExit");
    public bool isFill { get; } = json.GetBool("isFill");
    public bool hasJam { get; } = json.GetBool("Jam");

    /// <summary>Odd ids are entrances, the next even one is the exit; 0 is no teleporter.</summary>
    public int teleId { get; } = json.GetInt("teleId");

    /// <summary>Where its new pieces come from; -1 for a cell without.</summary>
    public int generatorId { get; } = json.Number("generatorId", -1);

    /// <summary>The way in which pieces fall from here. Cells with a generator that name none let them fall down.</summary>
    public Vector2 direction { get; } = ReadDirection(json);

    /// <summary>Above 0 the id of a place that the camera looks at.</summary>
    public int cameraTarget { get; } = json.GetInt("cameraTarget");
    public int cameraTargetOffset { get; } = json.GetInt("cameraTargetOffset");
    public int cameraMoveToId { get; } = json.GetInt("cameraMoveToId");
    public int cameraWaterLevel { get; } = json.Number("cameraWaterLevel", -1);

    private static Vector2 ReadDirection(JxJSONObject json)
    {
        var given = DirectionUtil.intToDir(json.GetInt("direction"));
        return DirectionUtil.dirToV2(given is Direction.None && json["generatorId"] != null ? Direction.Down : given);
    }
}
