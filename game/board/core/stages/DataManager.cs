using System.Text.Json;
using System.Threading.Tasks;

namespace Velvet.BoardCore;

/// <summary>Reads stages and their side tables. Each call reads afresh, so who asks owns what it gets.</summary>
public static partial class DataManager
{
    private const string Stages = "Data/Stage/";
    private const string Mystery = Stages + "Item/MysteryData";
    private const string Trees = Stages + "Item/S_TreeData";
    private const string NothingStored = "-1";

    /// <summary>The first stage and tables take many times as long to be read, checked and framed as all others: they go ahead in the background.</summary>
    public static void Prepare()
    {
        var (first, mystery, trees) = (TextOf(Stages + 1), TextOf(Mystery), TextOf(Trees));
        Task.Run(() =>
        {
            Deserialize<MysteryData>(mystery)?.InitTotal();
            Deserialize<S_TreeData>(trees)?.InitTotal();
            if (Deserialize<Stage>(first) is not { } stage) return;
            stage.FillRows();
            StageCheck.IsPlayable(stage, 1);
            Border.MeshesOf([default]);
        });

        static string TextOf([Names<TextAsset>] string path) => Resources.Load<TextAsset>(path)?.Text ?? "";
    }

    /// <summary>None for a stage that is missing or damaged, which the log names.</summary>
    public static Stage? LoadStage(int stage, int set = 0)
    {
        var data = LoadFromResource<Stage>($"{Stages}{stage}");
        data?.FillRows();
        return data;
    }

    /// <summary>
    /// The stage that a level plays, and its number: its own, beyond the last level an earlier one, or one nearby when that cannot be read or played.
    /// None when there is none at all.
    /// </summary>
    public static (Stage Stage, int Number)? StageOf(int level)
    {
        var written = LevelRoad.WrittenFor(level);
        var nearby = LevelRoad.LevelsOf(LevelBoard.Jellies).ToArray().Where(other => other != written).OrderBy(other => Math.Abs(other - written));
        foreach (var number in nearby.Prepend(written))
            if (LoadStage(number) is { } stage && StageCheck.IsPlayable(stage, number)) return (stage, number);
        return null;
    }

    /// <summary>A stage with its goals counted, as previews show them.</summary>
    public static Stage? LoadLevelStage(int level)
    {
        if (StageOf(level) is not var (stage, _)) return null;
        StageGoals.Count(stage);
        return stage;
    }

    public static WorldData LoadWorld(int set = 0) => LoadFromResource<WorldData>(Stages + "World/WorldData") ?? new();

    public static MysteryData LoadMysteryData(int set = 0) => LoadFromResource<MysteryData>(Mystery) ?? new();

    public static S_TreeData LoadSTreeData(int set = 0)
    {
        var data = LoadFromResource<S_TreeData>(Trees);
        if (data is null) JxDebug.LogError("S_TreeData.txt 파일이 존재하지 않습니다.");
        return data ?? new();
    }

    public static T? LoadFromResource<T>([Names<TextAsset>] string path) where T : class
    {
        if (Resources.Load<TextAsset>(path) is not { } file) return null;
        try
        {
            return Deserialize<T>(file.Text);
        }
        catch (JsonException error)
        {
            Log.Error($"\"{path}\" is damaged: {error.Message}");
            return null;
        }
    }

    /// <summary>None for what was never stored or cannot be read.</summary>
    public static T? LoadFromPlayerPrefs<T>(string key) where T : class
    {
        var text = SecurityPlayerPrefs.GetString(key, NothingStored);
        if (text == NothingStored) return null;
        try
        {
            return Deserialize<T>(text);
        }
        catch (JsonException error)
        {
            Log.Warning($"The stored \"{key}\" is damaged: {error.Message}");
            return null;
        }
    }

    public static void SaveToPlayerPrefs<T>(string key, T record) where T : class => SecurityPlayerPrefs.SetString(key, Serialize(record));

    public static string Serialize<T>(T record) where T : class => PlainJson.Write(record, JsonForm.Table);

    public static T? Deserialize<T>(string text) where T : class => PlainJson.Read<T>(text, JsonForm.Table);
}
