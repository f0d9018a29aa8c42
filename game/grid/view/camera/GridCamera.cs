using System;
using System.Collections.Generic;
using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>Shows a window of the board and moves it from one area to the next.</summary>
public sealed partial class GridCamera : Component
{
    public delegate void MoveHandler(Vector3 position);

    public static GridCamera? current { get; private set; }

    public Transform? cameraHolder;

    public event MoveHandler? MoveStartEvent, MovingEvent, MoveCompleteEvent;

    public GridViewport viewport { get; private set; } = null!;
    public bool isLevelBeginSequenceOver { get; private set; }

    public void Init(GridModel grid, float scale) { }
    public void LookAtGridInitPoint(GridModel grid) { }
    public void LookAt(int cameraTarget, bool immediately) { }
    public void LookAtSequence(params IReadOnlyList<GridCameraPointConfig> positions) => MoveCompleteEvent?.Invoke(default);
    public void LookAtSequenceExceptFirst(IReadOnlyList<int>? targetIds) { }
    public GridCameraPointConfig? GetCameraEndPoint() => null;
}
