namespace Velvet.HomeMap;

/// <summary>How far a decoration task has come. A saved task never falls back.</summary>
public enum TaskStatus
{
    Unactive,
    Active,
    Build,
    Finish,
}
