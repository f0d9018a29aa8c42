using System;
using System.Collections.Generic;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>The frame around the playing cells.</summary>
public sealed class Border : Component
{
    public void SetBorderMesh(List<Point> floor) => throw new NotImplementedException();
}
