namespace Dressup;

/// <summary>Has her pictured at the end of a show.</summary>
public sealed class SnapshotController : Component
{
    public required SnapshotCamera snapCam { get; init; }

    /// <summary>She is pictured in these clothes, in place of any earlier picture.</summary>
    public void TakeAFinishSnapshot(IReadOnlyList<string> clothes) => snapCam.Picture(clothes);
}
