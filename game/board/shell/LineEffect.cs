using System;
using VelvetEngine;

namespace Velvet.BoardCore;

/// <summary>The beams of line specials.</summary>
public sealed class LineEffect : Component
{
    public void LineXEffect(Vector3 pos, ColorType color) => throw new NotImplementedException();
    public void LineYEffect(Vector3 pos, ColorType color) => throw new NotImplementedException();
    public void LineCEffect(Vector3 pos, ColorType color, bool bonus) => throw new NotImplementedException();
    public void CombineBrust_Sprite1(Vector3 pos, ColorType color, bool cross) => throw new NotImplementedException();
    public void LineShotBigEffect(Vector3 pos, ColorType color, LineType type) => throw new NotImplementedException();
}
