namespace Velvet.GridCore;

/// <summary>
/// Something that happens on a board and takes time. It is started once and updated until it is done, which never depends on what
/// is shown: without a window it takes as long.
/// </summary>
public abstract class BaseCommand
{
    public delegate void DoneDelegate(BaseCommand command);

    public event DoneDelegate? DoneEvent;

    public bool isDone { get; private set; }

    /// <summary>Seconds until it starts.</summary>
    internal float StartDelay { get; set; }

    /// <summary>Seconds since its start.</summary>
    internal float Age { get; set; }

    protected static Engine Engine => GridCore.Engine.Instance!;
    protected static LevelController Controller => LevelController.Current!;

    /// <summary>Views, effects and sounds are none where a level is played without being shown.</summary>
    protected static Grid? GridView => LevelController.Current?.currGridView;
    protected static EffectController? Effects => EffectController.current;
    protected static SoundManager_N? Sound => SoundManager_N.Instance;

    public virtual void Start()
    {
    }

    /// <summary>One frame. A command that is done within its start is updated once more.</summary>
    public virtual void Update(float deltaTime)
    {
    }

    /// <summary>Ends it early.</summary>
    internal void Abandon()
    {
        if (!isDone) Done();
    }

    protected virtual void Done()
    {
        isDone = true;
        DoneEvent?.Invoke(this);
    }

    public override string ToString() => "BaseCommand";
}
