namespace Velvet.Desktop.Gallery;

/// <summary>Leaves the screen alone when the pointer has been still for a while.</summary>
internal sealed class FadesAtRest : Component
{
    private const float Rest = 1.2f;

    private readonly FadeGroup group = new();
    private Vector2 pointer;
    private float left;

    protected override void OnEnabled() => left = Rest;

    protected override void OnCreate() => Owner.Add(group);

    protected override void OnFrame()
    {
        left = Pointer.Position.Equals(pointer) ? left - Clock.StepLength : Rest;
        pointer = Pointer.Position;
        group.Alpha = Math.Clamp(left * 4, 0, 1);
    }
}
