/*
 * Gathers the counts of one attempt at a level and carries them to and from JSON. The three
 * methods that note a booster end in AddUsed, which keeps usedProps and numProps in step.
 * SerializeToJson and DeserializeToJson have to name the same keys, so a new field needs a line in
 * both. The event counts, bombExplode and failedCount are not written, so they do not survive a
 * round trip.
 */
namespace Velvet.Players;

/// <summary>What happened in one attempt at a level.</summary>
public sealed partial class LevelLog
{
    /// <summary>
    /// Failed is 0, so a new log stands as failed until another result is set.
    /// </summary>
    public LevelLogResult result;
    public int level;
    public int seedId;
    public int shuffleCount;
    public int initMoves;
    public int currMoves;

    /// <summary>"kind.done.required" of every goal, separated by semicolons.</summary>
    public string targetInfo = "";
    public int numProps;
    public int challengeCount;
    public int coinObtained;

    /// <summary>Seconds.</summary>
    public long timePassed;

    /// <summary>Rounds in which a bomb exploded.</summary>
    public int bombRound;

    /// <summary>Swaps that achieved nothing.</summary>
    public int failedOperation;

    /// <summary>How often a swap led to 0, 1, … 9 or more further matches.</summary>
    public readonly int[] continuousElim = new int[10];
    public int bombExplode;
    public int moveStepLeft;
    public int failedCount;

    /// <summary>Boosters by system id.</summary>
    public readonly Dictionary<string, int> usedProps = [];

    public int bombCreated { get; set; }

    /// <summary>Bombs that count for the balloons; only while these are collected.</summary>
    public int bombGenerateCountForEventC { get; private set; }

    /// <summary>What the level's red jellies are worth in the race of toy cars.</summary>
    public int redElementCountForCarEvent { get; private set; }

    /// <summary>How often more moves were bought.</summary>
    public int addFiveStep { get; set; }

    /// <summary>
    /// None stands for no booster and must not reach AddUsed, which would raise numProps for it.
    /// </summary>
    public void AddStartPropUsed(StartPropType type, int num)
    {
        if (type != StartPropType.None) AddUsed(SysteItemType.StartProp, type, num);
    }

    public void AddAutoStartPropUsed(AutoStartPropType type, int num)
    {
        if (type != AutoStartPropType.None) AddUsed(SysteItemType.AutoStartProp, type, num);
    }

    public void AddPropUsed(PropsType type, int num) => AddUsed(SysteItemType.Prop, type, num);

    /// <summary>
    /// Asks whether the id has an entry, not how high its count is.
    /// </summary>
    public bool HasUsedCertainProp(PropsType type) => usedProps.ContainsKey(UserModel.GetSystemId(SysteItemType.Prop, type));

    public JxJSONObject SerializeToJson()
    {
        var json = JxJSONObject.CreateDict();
        json["level"] = level;
        json["seedId"] = seedId;
        // Saved as a number, QuitLevel as 2 for example, so reordering LevelLogResult would change
        // the meaning of logs already written.
        json["result"] = (int)result;
        json["shuffleCount"] = shuffleCount;
        json["addFiveStep"] = addFiveStep;
        json["initMoves"] = initMoves;
        json["currMoves"] = currMoves;
        json["moveStepLeft"] = moveStepLeft;
        json["targetInfo"] = targetInfo;
        json["bombCreated"] = bombCreated;
        json["numProps"] = numProps;
        json["challengeCount"] = challengeCount;
        json["coinObtained"] = coinObtained;
        json["timePassed"] = timePassed;
        json["bombRound"] = bombRound;
        json["failedOperation"] = failedOperation;
        // Each entry gets a key of its own, from continuousElim0 to continuousElim9.
        for (var i = 0; i < continuousElim.Length; i++) json["continuousElim" + i] = continuousElim[i];
        json["usedProps"] = JsonParts.From(usedProps);
        return json;
    }

    /// <summary>
    /// Fills this log from JSON. Each plain value passes its present one as the fallback, so a key
    /// that is absent leaves the field as it was.
    /// </summary>
    public void DeserializeToJson(JxJSONObject json)
    {
        level = json.GetInt("level", level);
        seedId = json.GetInt("seedId", seedId);
        result = (LevelLogResult)json.GetInt("result", (int)result);
        shuffleCount = json.GetInt("shuffleCount", shuffleCount);
        addFiveStep = json.GetInt("addFiveStep", addFiveStep);
        initMoves = json.GetInt("initMoves", initMoves);
        currMoves = json.GetInt("currMoves", currMoves);
        moveStepLeft = json.GetInt("moveStepLeft", moveStepLeft);
        targetInfo = json.GetString("targetInfo", targetInfo);
        bombCreated = json.GetInt("bombCreated", bombCreated);
        numProps = json.GetInt("numProps", numProps);
        challengeCount = json.GetInt("challengeCount", challengeCount);
        coinObtained = json.GetInt("coinObtained", coinObtained);
        timePassed = json.GetLong("timePassed", timePassed);
        bombRound = json.GetInt("bombRound", bombRound);
        failedOperation = json.GetInt("failedOperation", failedOperation);
        for (var i = 0; i < continuousElim.Length; i++) continuousElim[i] = json.GetInt("continuousElim" + i, continuousElim[i]);
        // Boosters are replaced, not merged: without this, ids noted before would stay among those
        // read. The loop writes the counts directly because AddUsed would raise numProps again,
        // which has been read from its own key.
        usedProps.Clear();
        foreach (var (id, count) in json["usedProps"].Members()) usedProps[id] = count.i;
    }

    /// <summary>
    /// Adds num to the count of the booster's system id, starting from 0 for a new one, but raises
    /// numProps by one for each call. Two calls for the same booster with 1 and 3 leave 4 in
    /// usedProps and numProps higher by 2.
    /// </summary>
    private void AddUsed(SysteItemType kind, object type, int num)
    {
        var id = UserModel.GetSystemId(kind, type);
        usedProps[id] = usedProps.GetValueOrDefault(id) + num;
        numProps++;
    }
}
