namespace Velvet.Extras;

/// <summary>Plays one state of its animator whenever it comes into view.</summary>
public sealed class WorldMapAnimSelecter : Component
{
    public required string animName { get; init; }

    protected override void OnEnabled()
    {
        if (Owner.ActiveInScene) Get<Animator>()!.Play(animName);
    }
}
