using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A button, tied to its like by a thread.</summary>
public sealed class ElementButton : Element
{
    public void ShakeButtonLines(bool toLeft) { }
}
