namespace Velvet.GridCore;

/// <summary>One run of the board's camera: speeding up, cruising and braking along a way of straight parts.</summary>
public sealed class CameraMoveController(bool immediatelyOver)
{
    /// <summary>Units a second, and how fast it gets there and back.</summary>
    public const float maxSpeed = 10;
    public const float a = 12;

    /// <summary>The way on which it reaches its full speed and brakes again. Shorter runs never do.</summary>
    public const float justEaseMaxLength = maxSpeed * maxSpeed / a;

    /// <summary>Parts that are shorter lead nowhere.</summary>
    private const float Nothing = 1e-5f;

    private readonly List<Node> nodes = [];
    private int curNode;
    private float length, easeTime, totalTime, passTime;
    private Vector3 curPos;

    public enum State { NotStarted, HeadWaiting, Moving, TailWaing, Over }

    public State state { get; private set; }

    /// <summary>Seconds before it leaves.</summary>
    public float headWaitTime { get; set; }
    public bool immediatelyOver { get; } = immediatelyOver;
    public Action? overCallBack { get; set; }

    private bool JustEase => length <= justEaseMaxLength;

    public void Init(IReadOnlyList<GridCameraPointConfig> poss)
    {
        nodes.Clear();
        (length, passTime, curNode) = (0, 0, 0);
        for (var i = 0; i < poss.Count; i++)
        {
            Vector3 at = poss[i].posScaledWithBoard;
            var way = i + 1 < poss.Count ? poss[i + 1].posScaledWithBoard - at : Vector3.Zero;
            nodes.Add(new(poss[i], at, way.Length > Nothing ? way.Normalized : Vector3.Zero, length));
            length += way.Length;
        }
        easeTime = 2 * (JustEase ? MathF.Sqrt(length / a) : maxSpeed / a);
        totalTime = JustEase ? easeTime : easeTime + (length - justEaseMaxLength) / maxSpeed;
        if (nodes.Count > 0) curPos = nodes[0].Pos;
        state = nodes.Count > 1 ? State.NotStarted : State.Over;
    }

    /// <summary>Starts the run, as soon as it is the first in the queue.</summary>
    public void Begin(float wait = 0)
    {
        headWaitTime = wait;
        state = immediatelyOver ? State.Over : State.HeadWaiting;
        RefreshCurCameraId();
    }

    /// <summary>Moves on and answers where the camera is.</summary>
    public Vector3 UpdatePos(float deltaTime)
    {
        switch (state)
        {
            case State.HeadWaiting:
                headWaitTime -= deltaTime;
                if (headWaitTime <= 0) state = State.Moving;
                break;
            case State.Moving:
                Move(deltaTime);
                break;
            case State.TailWaing:
                state = State.Over;
                break;
        }
        return curPos;
    }

    public GridCameraPointConfig GetEndPoint() => nodes[^1].Point;

    /// <summary>Makes the point ahead the camera point of the board.</summary>
    public void RefreshCurCameraId()
    {
        if (curNode + 1 >= nodes.Count || nodes[curNode].Point.predefinedId <= 0) return;
        LevelController.current!.level.currGrid.cameraInfo.curCameraTarget = nodes[curNode + 1].Point.predefinedId;
    }

    private void Move(float deltaTime)
    {
        passTime += deltaTime;
        var way = WayAt(passTime);
        while (curNode + 1 < nodes.Count && way >= nodes[curNode + 1].Begin)
        {
            curNode++;
            RefreshCurCameraId();
        }
        var node = nodes[curNode];
        curPos = node.Pos + node.Direction * (way - node.Begin);
        if (passTime < totalTime) return;
        curPos = nodes[^1].Pos;
        state = State.TailWaing;
    }

    private float WayAt(float t)
    {
        var half = easeTime / 2;
        if (t < half) return a / 2 * t * t;
        if (t >= totalTime - half) return length - a / 2 * (totalTime - t) * (totalTime - t);
        return justEaseMaxLength / 2 + (t - half) * maxSpeed;
    }

    /// <summary>A point of the way, where it leads from there, and how long it is up to there.</summary>
    private readonly record struct Node(GridCameraPointConfig Point, Vector3 Pos, Vector3 Direction, float Begin);
}
