using JxCore;
using Match3;

namespace Velvet.GridCore;

/// <summary>The props below the board. One that is pressed is aimed: the next touch on the board uses it there, or puts it away.</summary>
public sealed partial class LevelBottomBar : Component, IEscape
{
    private readonly Dictionary<PropsType, LevelBottomBarItem> items = [];

    static LevelBottomBar() => World.OnReset(static () => current = null);

    public static LevelBottomBar? current { get; private set; }

    /// <summary>Tells what the aimed prop does.</summary>
    public required BoosterGuideView PropIntroBox { get; init; }

    /// <summary>What is being aimed; none most of the time.</summary>
    public PropsType activeProp { get; private set; }

    private static LevelController Controller => LevelController.current!;
    private static UserModel? Player => UserModel.Current;

    /// <summary>Shows what the player has.</summary>
    public void Init()
    {
        foreach (var item in items.Values) item.UpdateView();
    }

    public SceneObject? GetItem(PropsType type) => items.GetValueOrDefault(type)?.Owner;

    /// <summary>A touch on the board, or beside it. Tells whether it was for a prop.</summary>
    public bool UsingProps(CellModel? cell)
    {
        if (activeProp is PropsType.None || (TutorManager.isTutorAct && !Controller.MayUseProps)) return false;
        if (cell is null && Controller.MustUsePropWhenShowTutor) return false;
        if (cell is null) CancelPropState();
        else OnPropsUse(cell);
        return true;
    }

    /// <summary>Uses it where it can be used; elsewhere it is put away and stays in stock.</summary>
    public void OnPropsUse(CellModel cell)
    {
        var prop = activeProp;
        if (Controller.MustUsePropWhenShowTutor && !TutorManager.Instance!.CheckCellHighlight(cell)) return;
        if (cell.CanUseProp(prop))
        {
            if (Engine.Instance?.UseProps(prop, cell) != true) return;
            Player?.ReduceProp(prop, 1, TrackGotSource.none);
            LevelDeal.Move();
            if (TutorManager.isTutorAct) TutorManager.Instance!.TutoDone();
        }
        CancelPropState();
    }

    /// <summary>Begins to aim a prop. While one is aimed, any press puts it away.</summary>
    public void Press(LevelBottomBarItem item)
    {
        if (!Controller.IsOperatable()) return;
        SoundManager_N.Instance?.PropButtonSelect();
        if (activeProp is not PropsType.None)
        {
            CancelPropState();
            return;
        }
        activeProp = item.type;
        item.IsChosen = true;
        if (!TutorManager.isTutorAct)
        {
            Controller.gridMaskForUseProp?.Show(item.type);
            PropIntroBox.Show(item.type - PropsType.Spoon);
        }
        Controller.currGridView?.toucher?.CancelTouch();
    }

    /// <summary>Puts away what is aimed.</summary>
    public void CancelPropState()
    {
        if (activeProp is PropsType.None) return;
        if (items.TryGetValue(activeProp, out var item)) item.IsChosen = false;
        activeProp = PropsType.None;
        Controller.gridMaskForUseProp?.Hide();
        PropIntroBox.Hide();
    }

    /// <summary>The back key puts it away too, unless a lesson needs it.</summary>
    public bool CanEscape()
    {
        if (activeProp is PropsType.None || Controller.MustUsePropWhenShowTutor) return false;
        CancelPropState();
        return true;
    }

    protected override void OnCreate()
    {
        current = this;
        foreach (var item in GetAllBelow<LevelBottomBarItem>(inactiveToo: true)) items[item.type] = item;
        ModelBinder.BindProp(nameof(ModelPropKey.UserProps), OnPropsChanged);
    }

    protected override void OnFirstFrame() => Init();

    protected override void OnDestroyed()
    {
        ModelBinder.UnbindProp(nameof(ModelPropKey.UserProps), OnPropsChanged);
        if (ReferenceEquals(current, this)) current = null;
    }

    private void OnPropsChanged(object? change) => Init();
}
