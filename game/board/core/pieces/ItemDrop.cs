namespace Velvet.BoardCore;

/// <summary>How fast a piece falls, in units a second; it gains speed with every step and keeps it from cell to cell.</summary>
[Copied]
public sealed class ItemDrop
{
    private const float C_StartSpeed = 8.8f;
    private const float E_StartSpeed = 0.5f;
    private const float MostSpeed = 20;
    private const float SideSpeed = 2.4f;

    /// <summary>Of a piece that has just come onto the board.</summary>
    private float C_Speed = C_StartSpeed;

    /// <summary>Of a piece that was there already.</summary>
    private float E_Speed = E_StartSpeed;
    private float Accel;

    /// <summary>Side drops in a row; each one starts faster.</summary>
    public int consecutively { get; set; }

    /// <summary>The fall began outside of the board.</summary>
    public bool CreateDrop { get; private set; }

    /// <summary>The first fall since it last lay still.</summary>
    public bool FirstBoardDrop { get; set; } = true;

    public void Init()
    {
        (Accel, CreateDrop, FirstBoardDrop) = (0, false, true);
        (C_Speed, E_Speed) = (C_StartSpeed, E_StartSpeed);
    }

    public void Init_Side() => (Accel, CreateDrop, FirstBoardDrop) = (0, false, false);

    public void Copy(ItemDrop ida)
    {
        (C_Speed, E_Speed, Accel) = (ida.C_Speed, ida.E_Speed, ida.Accel);
        (consecutively, CreateDrop, FirstBoardDrop) = (ida.consecutively, ida.CreateDrop, ida.FirstBoardDrop);
    }

    public void Begin(bool create, bool side)
    {
        if (create) CreateDrop = true;
        if (side) E_Speed = consecutively + SideSpeed;
    }

    /// <summary>The speed of the next step.</summary>
    public float Speed()
    {
        if (CreateDrop)
        {
            Accel += 0.03f;
            return C_Speed = float.Min(C_Speed + Accel, MostSpeed);
        }
        if (FirstBoardDrop) Accel += 0.08f;
        return E_Speed = float.Min(E_Speed + (FirstBoardDrop ? Accel : 0.08f), MostSpeed);
    }
}
