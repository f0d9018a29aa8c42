namespace Velvet.BoardCore;

/// <summary>Turns its handle for every piece that it makes.</summary>
public sealed class CreatorPanel : Panel
{
    public override void AddAction() => Look?.Play(CrankHandle.Turn);
}
