using VelvetEngine;

namespace Velvet.GridCore;

/// <summary>A jelly with a label, which counts for both goals.</summary>
public sealed class ElementMarkedJelly : Element
{
    public void TryCollectOriginal() { }
}
