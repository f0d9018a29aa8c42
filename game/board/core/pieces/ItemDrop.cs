namespace Velvet.BoardCore;

/// <summary>How fast a piece falls, in units a second; it gains speed with every step and keeps it from cell to cell.</summary>
[Copied]
public sealed class ItemDrop
{
    private const float CStartSpeed = 8.8f;
    private const float EStartSpeed = 0.5f;
    private const float MostSpeed = 20;
    private const float SideSpeed = 2.4f;

    /// <summary>The speed of a piece that has just come onto the board.</summary>
    private float cSpeed = CStartSpeed;

    /// <summary>The speed of a piece that was there already.</summary>
    private float eSpeed = EStartSpeed;
    private float accel;

    /// <summary>Side drops in a row; each one starts faster.</summary>
    public int consecutively { get; set; }

    /// <summary>The fall began outside of the board.</summary>
    public bool CreateDrop { get; private set; }

    /// <summary>The first fall since it last lay still.</summary>
    public bool FirstBoardDrop { get; set; } = true;

    public void Init()
    {
        (accel, CreateDrop, FirstBoardDrop) = (0, false, true);
        (cSpeed, eSpeed) = (CStartSpeed, EStartSpeed);
    }

    public void Init_Side() => (accel, CreateDrop, FirstBoardDrop) = (0, false, false);

    public void Copy(ItemDrop ida)
    {
        (cSpeed, eSpeed, accel) = (ida.cSpeed, ida.eSpeed, ida.accel);
        (consecutively, CreateDrop, FirstBoardDrop) = (ida.consecutively, ida.CreateDrop, ida.FirstBoardDrop);
    }

    public void Begin(bool create, bool side)
    {
        if (create) CreateDrop = true;
        if (side) eSpeed = consecutively + SideSpeed;
    }

    /// <summary>The speed of the next step.</summary>
    public float Speed()
    {
        if (CreateDrop)
        {
            accel += 0.03f;
            return cSpeed = float.Min(cSpeed + accel, MostSpeed);
        }
        if (FirstBoardDrop) accel += 0.08f;
        return eSpeed = float.Min(eSpeed + (FirstBoardDrop ? accel : 0.08f), MostSpeed);
    }
}
