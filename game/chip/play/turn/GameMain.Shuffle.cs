using System.Collections;

namespace Velvet.ChipCore;

/// <summary>Stirs the simple chips of a board without moves, and of one that the player wants stirred.</summary>
public sealed partial class GameMain
{
    private const int MostAttempts = 1001;
    private const float ShufflePause = 0.2f;

    /// <summary>Seconds to the middle and back, alone and as a booster.</summary>
    private const float GatherTime = 1 / 3f;
    private const float BendTime = 1;
    private const float LandingTime = 0.5f;

    /// <summary>Boards without moves in this level.</summary>
    [Fresh] public int shuffleOccurredCount { get; private set; }

    /// <summary>Shuffles when there is nothing to do; <paramref name="f"/> does so in any case.</summary>
    public IEnumerator Shuffle(bool f)
    {
        if (!isPlaying || !CanIShuffle()) yield break;
        yield return Wait.Seconds(ShufflePause);
        if (!isPlaying || !CanIShuffle() || isGameResult || !f && (FindMoves(false).Count > 0 || IsCanMixMoves())) yield break;
        isPlaying = false;
        yield return ShowTextEffect(SpawnStringEffectType.TextEffectShuffle);
        var middle = Board.slotGroup!.Transform.Position;
        var chips = LooseChips();
        yield return Fly(chips, GatherTime, (chip, way) => Vector3.Lerp(chip.Home, middle, way));
        var isStirred = Stir(chips);
        yield return Fly(chips, GatherTime, (chip, way) => Vector3.Lerp(middle, chip.Home, way));
        Settle(chips);
        isPlaying = true;
        shuffleOccurredCount++;
        if (isStirred) yield break;
        yield return Wait.Until(static () => !Attention.IsElsewhere);
        // A booster may have helped meanwhile.
        if (FindMoves(false).Count == 0 && !IsCanMixMoves()) ResultGameLose(GameFailResultReason.ShuffleLimit);
    }

    /// <summary>Shuffles for the player, who pays once there is something to see for it.</summary>
    public IEnumerator ShuffleBooster(Action pay)
    {
        if (!isPlaying || !CanIShuffle() || isGameResult) yield break;
        isPlaying = false;
        var middle = Board.slotGroup!.Transform.Position;
        var chips = LooseChips();
        var starts = chips.ToDictionary(static chip => chip.Chip, static chip => chip.Home);
        if (Stir(chips))
        {
            pay();
            Board.RemoveTutorialOutlineEffect();
            yield return Fly(chips, BendTime, (chip, way) => Bend(starts[chip.Chip], middle, way));
            yield return Fly(chips, LandingTime, (chip, way) => Vector3.Lerp(middle, chip.Home, way));
        }
        Settle(chips);
        isPlaying = true;
        SetBestMovesNull();
    }

    /// <summary>A chip that may be shuffled, with the place of the cell that it is in now.</summary>
    private readonly record struct Loose(Chip Chip)
    {
        public Vector3 Home => Chip.parentSlot!.Transform.Position;
    }

    private static List<Loose> LooseChips() =>
        [.. Board.Cells()
            .Where(static cell => cell.GetBlock() == null && cell.GetChip() is { chipType: ChipType.SimpleChip, destroying: false })
            .Select(static cell => new Loose(cell.GetChip()!))];

    /// <summary>Changes chips until there is a move and no match; false when that is not to be had. Then they are where they were.</summary>
    private bool Stir(List<Loose> chips)
    {
        var before = chips.ConvertAll(static chip => (chip.Chip, chip.Chip.parentSlot!));
        List<Solution> matches = [];
        for (var attempt = 0; attempt < MostAttempts; attempt++)
        {
            EventCounter();
            // Where colours are few, hardly any order is free of matches. Then single chips of a match go elsewhere until none is left.
            if (matches.Count > 0 && LooseIn(matches[RandomSource.Range(0, matches.Count)]) is { } matched)
            {
                var other = chips[RandomSource.Range(0, chips.Count)].Chip;
                SlotForChip.Exchange(matched.parentSlot!, other.parentSlot!);
                var left = FindSolutions();
                if (left.Count > matches.Count) SlotForChip.Exchange(matched.parentSlot!, other.parentSlot!);
                else matches = left;
            }
            else
            {
                for (var i = chips.Count - 1; i > 0; i--) SlotForChip.Exchange(chips[i].Chip.parentSlot!, chips[RandomSource.Range(0, i + 1)].Chip.parentSlot!);
                matches = FindSolutions();
            }
            if (matches.Count == 0 && FindMoves(false).Count > 0) return true;
        }
        foreach (var (chip, cell) in before) SlotForChip.Exchange(chip.parentSlot!, cell);
        return false;

        Chip? LooseIn(Solution match) => chips.Select(static chip => chip.Chip).FirstOrDefault(chip => chip.parentSlot!.slot == Board.GetSlot(match.x, match.y));
    }

    private static IEnumerator Fly(List<Loose> chips, float seconds, Func<Loose, float, Vector3> placeAt)
    {
        for (var way = 0f; way < 1;)
        {
            way = float.Min(1, way + Clock.UnscaledDelta / seconds);
            foreach (var chip in chips) chip.Chip.Transform.Position = placeAt(chip, way);
            yield return null;
        }
    }

    /// <summary>From now on they belong to their new cells on the screen too.</summary>
    private void Settle(List<Loose> chips)
    {
        var movement = GetMovementID();
        foreach (var (chip, cell) in chips.ConvertAll(static chip => (chip.Chip, chip.Chip.parentSlot!)))
        {
            chip.movementID = movement;
            cell.SetChip(chip);
            chip.Transform.LocalPosition = new(0, 0, chip.Transform.LocalPosition.Z);
        }
    }

    /// <summary>Round the middle, those above to one side and those below to the other.</summary>
    private static Vector3 Bend(Vector3 from, Vector3 middle, float way)
    {
        var pivot = (from + middle) / 2 + new Vector3(from.Y >= 0 ? -1 : 1, 0, 0);
        return pivot + Vector3.Slerp(from - pivot, middle - pivot, way);
    }
}
