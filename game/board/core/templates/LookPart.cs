namespace Velvet.BoardCore;

/// <summary>A part of a look that lives a life of its own: eyes, wings, a fuse.</summary>
public abstract class LookPart : Component
{
    /// <summary>One unit of the drawings, of which a cell has a hundred, in units of a look.</summary>
    public const float Unit = BoardPictures.CellPixels / 10000;

    /// <summary>Follows the look, which is mostly a colour.</summary>
    public virtual void Suit(int look) { }

    /// <summary>Does its part in a movement of the whole.</summary>
    public virtual void Play(string motion) { }
}
