namespace Velvet.BoardCore;

/// <summary>The root of an interface that belongs to one state of the scene, and is on in that state only.</summary>
public abstract class UI_Base : Component
{
    public GAMESTATE m_GameState { get; init; }

    public virtual void StartUI() => Owner.Active = true;
    public virtual void EndUI() => Owner.Active = false;

    /// <summary>The back key was pressed and nothing lies over the screen.</summary>
    public virtual void GoBack() { }
}
