namespace Velvet.HomeMap;

/// <summary>Something that a character does for a while.</summary>
public interface IBehaviour
{
    void Execute();
    void Interrupt();
    bool IsDone();
}
