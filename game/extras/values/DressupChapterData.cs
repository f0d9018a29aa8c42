namespace Velvet.Extras;

/// <summary>How far a chapter is, with a bit for each of its things.</summary>
public sealed class DressupChapterData
{
    public string id = "";
    public string defaultSkin = "";
    public int taskCount;
    public bool unlocked;
    public int taskUnlockedBits;

    public void Unlock() => unlocked = true;
    public bool IsUnlocked() => unlocked;
    public void UnlockTask(int idx) => taskUnlockedBits |= 1 << idx;
    public bool IsTaskUnlocked(int idx) => (taskUnlockedBits & 1 << idx) != 0;
    public bool IsAllTaskUnlocked() => Enumerable.Range(0, Math.Max(taskCount, 0)).All(IsTaskUnlocked);
}
