using Velvet.BoardCore;

namespace Velvet.Developer;

/// <summary>Opens, keeps and saves stages. What is not saved waits where it was left, as long as the program runs.</summary>
public sealed partial class EditorManager
{
    private const int Sets = 26;

    private static readonly (int Set, int Stage) FirstPlace = (0, 1);
    private static readonly Dictionary<(int Set, int Stage), StageHistory> Drafts = [];
    private static (int Set, int Stage) place = FirstPlace;

    /// <summary>The set of stages, and the stage's number in it.</summary>
    public static int m_Set => place.Set;
    public static int m_Stage => place.Stage;

    private StageHistory History => Drafts[place];

    public int Unsaved => History.Unsaved;
    public bool CanUndo => History.CanUndo;
    public bool CanRedo => History.CanRedo;

    /// <summary>The editor opens with this stage.</summary>
    public static void StartAt(int stage, int set = 0) => place = (set, stage);

    /// <summary>Turns to another stage of the set, or with Control to the same one of another set.</summary>
    public void Turn(int way)
    {
        if (isControl) place.Set = (place.Set + way + Sets) % Sets;
        else
        {
            var numbers = LevelRoad.LevelsOf(LevelBoard.Jellies).ToArray();
            var at = Array.BinarySearch(numbers, place.Stage);
            place.Stage = numbers[((at < 0 ? ~at : at) + way + numbers.Length) % numbers.Length];
        }
        LoadStage();
    }

    public void LoadStage()
    {
        beltStart = null;
        if (!Drafts.ContainsKey(place)) Drafts[place] = new(DataManager.Serialize(Complete(StageFiles.Load(m_Stage, m_Set) ?? NewBlank())));
        Show(History.Now);
    }

    public void SaveStage()
    {
        if (StageFiles.Save(m_Stage, CSD, m_Set)) History.Saved();
        Version++;
    }

    /// <summary>Begins anew at this number. What was saved there stays beside the new file, and can be undone.</summary>
    public void NewStage()
    {
        StageFiles.KeepOld(m_Stage, m_Set);
        Take(Complete(NewBlank()));
        Commit();
        SaveStage();
    }

    public void Undo() => Show(History.Undo());
    public void Redo() => Show(History.Redo());

    /// <summary>Saves, and plays what was saved.</summary>
    public void PlayGame()
    {
        if (Faults.Count > 0) return;
        SaveStage();
        var moves = Moves;
        var state = History.Now;
        Rehearsal.Begin(m_Stage, () => BoardStage.BuildTrial(Prepare(state, moves)), static () => Scenes.Load(SceneName));
    }

    /// <summary>A copy of the stage to be played, with the moves that players see: nothing more is taken off them.</summary>
    private static Stage Prepare(string state, int moves)
    {
        var stage = DataManager.Deserialize<Stage>(state)!;
        stage.limit_Move = moves;
        return stage;
    }

    /// <summary>A change is complete: it can be undone, and everything is looked at anew.</summary>
    private void Commit()
    {
        CSD.isUseGravity = CSD.DropDirs.Exists(static from => from is not [DROP_DIR.U]);
        StageGoals.CountAnew(CSD);
        if (ChosenGoal is { } chosen && !CSD.missionInfo.Contains(chosen)) ChosenGoal = null;
        if (History.Note(DataManager.Serialize(CSD))) Judge();
        Version++;
    }

    private void Show(string state)
    {
        Take(DataManager.Deserialize<Stage>(state)!);
        Judge();
        Version++;
    }

    /// <summary>Nothing that was chosen in another stage is left.</summary>
    private void Take(Stage stage)
    {
        CSD = stage;
        foreach (var cell in m_ListEBoard) cell.Load();
        (cut, refused, Sought, ChosenGoal) = (null, null, null, null);
    }

    private static Stage Complete(Stage stage)
    {
        if (stage.DropDirs.Count != MatchDefine.Cells) stage.CreateGravity();
        StageGoals.Count(stage);
        return stage;
    }

    /// <summary>A board full of jellies, without moves and goals.</summary>
    private static Stage NewBlank()
    {
        var stage = new Stage();
        foreach (var cell in stage.panels) cell.listinfo.Add(new() { paneltype = PanelType.Default_Full, defence = -1 });
        Array.Fill(stage.items, ItemType.Normal);
        Array.Fill(stage.colors, ColorType.Rnd);
        bool[][] open =
            [stage.defaultSpawnLine, stage.foodSpawnLine, stage.SpiralSpawnLine, stage.DonutSpawnLine, stage.TimeBombSpawnLine, stage.appearColor];
        foreach (var line in open) Array.Fill(line, true);
        return stage;
    }
}
