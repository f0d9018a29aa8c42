namespace Velvet.GridCore;

public sealed partial class LevelController
{
    /// <summary>Shows where pieces fall, also on a board that does not tell it.</summary>
    public void CheatShowDirection()
    {
        if (directionGuide is null) board!.Owner.Add(new SceneObject("DirectionController") { (directionGuide = new()) });
        directionGuide.Resume();
    }
}
