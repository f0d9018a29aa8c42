namespace Velvet.Players;

/// <summary>One look of something on the map.</summary>
public sealed partial class SkinItem
{
    public required string id;
    public int index;

    /// <summary>What on the map looks like it.</summary>
    public string[] objs = [];
    public int unlockByVisit;
    public bool initFree;
    public int coinCost;
    [Names<Sprite>("Assets/Art/AbResources/ZelUI/SkinIcons/")] public string icon = "";
    public string[] cutsceneIds = [];
    public string location = "";
    public string editorIcon = "";
    public string furnitureType = "";

    /// <summary>Visitors of the wishing tree on its map leave it there.</summary>
    public bool CanUnlockByVisit() => unlockByVisit == 1;

    public string GetKey() => $"{id}_{index}";

    /// <summary>One of its scenes by chance; empty when it has none.</summary>
    public string CutsceneId => cutsceneIds.Length == 0 ? "" : cutsceneIds[JxRandom.Next(cutsceneIds.Length)];

    public override string ToString() =>
        $"[SkinItem] ToString index = {index}, initFree = {initFree}, coinCost = {coinCost}, id = {id}, cutsceneId = {cutsceneIds.Length}, unlockByVisit = {unlockByVisit}";

    /// <summary>The object and the number of a key such as "Sofa_2"; nothing of any other text.</summary>
    public static (string, int) GetIdAndIndex(string key) =>
        key.Split('_') is [var id, var index] ? (id, StringUtil.TryParseString(index, 0)) : ("", 0);

    /// <summary>The same of a key with more behind it, such as "Sofa_2_new".</summary>
    public static (string, int) GetItemKeyByKey(string key) => GetIdAndIndex(string.Join('_', key.Split('_').Take(2)));
}
