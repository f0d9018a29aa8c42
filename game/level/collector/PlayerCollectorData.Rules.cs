namespace Velvet.Players;

public sealed partial class PlayerCollectorData
{
    /// <summary>The level from which on pieces are gathered.</summary>
    public const int match3LevelToShow = 10;

    /// <summary>Something was gathered that the popup has not shown yet. Setting it to false notes that all of it has been shown.</summary>
    public bool SliderCanMove
    {
        get => sliderCanMove;
        set
        {
            if (!value) (claimedItemCount, claimedPackIndex) = (itemCount, CollectorUtility.GetPackIndex(itemCount));
            sliderCanMove = value;
        }
    }

    /// <summary>Along the whole track, from 0 to 1, now and when the popup has shown it last.</summary>
    public float ProgressValue => ProgressOf(itemCount);
    public float LastProgressValue => ProgressOf(claimedItemCount);

    /// <summary>What was gathered since the latest checkpoint, and how much leads from it to the next one.</summary>
    public float CountValue => SegmentOf(itemCount).Count;
    public float TargetCountValue => SegmentOf(itemCount).Target;
    public float LastCountValue => SegmentOf(claimedItemCount).Count;
    public float LastTargetCountValue => SegmentOf(claimedItemCount).Target;

    /// <summary>The name of its colour among the pictures of goals.</summary>
    public string PictureName => colorType switch
    {
        ColorType.YELLOW => "N3_jp",
        ColorType.GREEN => "N4_jp",
        ColorType.BLUE => "N5_jp",
        _ => "N1_jp",
    };

    /// <summary>Another event. Its colour is drawn, and may be the same again.</summary>
    public void GenerateCollectorData()
    {
        DrawColor();
        (itemCount, claimedItemCount, claimedPackIndex, claimedPacks, sliderCanMove) = (0, 0, -1, [], false);
    }

    /// <summary>A level begins: what was gathered in one that was given up is gone.</summary>
    public void ResetItemCount() => itemCountTmp = 0;

    /// <summary>A plain piece of any board has burst: it counts if it has the colour that the event asks for.</summary>
    public void CollectItem(ColorType color)
    {
        if (color != colorType || PlayerData.GetLevel() < match3LevelToShow) return;
        itemCountTmp++;
        if (LevelDeal.Won is null) return;
        ApplyItemCount();
        FinaleBooks.Note();
    }

    /// <summary>Keeps what was gathered since the last time: the level is won.</summary>
    public void ApplyItemCount()
    {
        if (itemCountTmp == 0) return;
        (itemCount, itemCountTmp) = (itemCount + itemCountTmp, 0);
        sliderCanMove = true;
    }

    public void Claim(int idx)
    {
        if (!claimedPacks.Contains(idx)) claimedPacks = [.. claimedPacks, idx];
    }

    private static float ProgressOf(int count)
    {
        var (passed, target) = SegmentOf(count);
        return (NextOf(count) + passed / target) / CollectorUtility.CollectorCheckpoint.Count;
    }

    private static (float Count, float Target) SegmentOf(int count)
    {
        var (checkpoints, next) = (CollectorUtility.CollectorCheckpoint, NextOf(count));
        var start = next == 0 ? 0 : checkpoints[next - 1].point;
        return (Math.Min(count, checkpoints[next].point) - start, checkpoints[next].point - start);
    }

    /// <summary>The next checkpoint. After the last one it is that one again, so that its way stays full.</summary>
    private static int NextOf(int count) => Math.Min(CollectorUtility.GetPackIndex(count) + 1, CollectorUtility.CollectorCheckpoint.Count - 1);
}
