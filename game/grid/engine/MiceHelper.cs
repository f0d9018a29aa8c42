namespace Velvet.GridCore;

/// <summary>Mice whose box was opened look for another one.</summary>
public sealed class MiceHelper
{
    public void Update()
    {
    }

    public void ClearWildMouse()
    {
    }

    public void MouseTouched(MouseModel mouse, bool collect)
    {
    }

    public void CollectMouse(MouseModel mouse)
    {
    }

    public void RemoveWildMouse(MouseModel mouse)
    {
    }
}
