namespace Velvet.BoardCore;

/// <summary>What is seen of a piece or a panel. Its object lies below their own, so that it can pulse, shake and hide by itself.</summary>
public abstract class BoardLook : Component
{
    /// <summary>Shows one of its looks at rest; false when it has none of that number.</summary>
    public abstract bool Show(int index);

    /// <summary>Plays a movement of its present look and then rests again; answers how many seconds that takes, 0 for one that it does not know.</summary>
    public abstract float Play(string motion);

    /// <summary>Stands still in its full size, whatever it was doing.</summary>
    public abstract void Rest();

    /// <summary>Lets it rest, or swell and vanish.</summary>
    public virtual void Appear(bool visible)
    {
        if (visible) Rest();
        else Play("break");
    }

    /// <summary>Lifts it a little as long as it is held.</summary>
    public abstract void Hold(bool isHeld);

    /// <summary>Squashes it on the ground of its cell.</summary>
    public abstract void Land();

    /// <summary>Pushes it aside, and it swings back; in units a second.</summary>
    public abstract void Push(Vector2 speed);

    /// <summary>Hides it until it drops in after some seconds.</summary>
    public abstract void DropIn(float delay);
}
