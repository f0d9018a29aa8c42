namespace Velvet.GridCore;

/// <summary>Whether a hidden thing takes part in the random choice of an attempt: only possible ones do.</summary>
public enum OccurrenceType
{
    Possible,
    Inevitable,
    Impossible,
}
