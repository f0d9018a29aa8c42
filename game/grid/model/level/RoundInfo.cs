/*
 * Holds the marks and counters of one round in plain fields that are set and read from outside.
 * Start moves the round number on by one, and End puts all the rest back to its defaults, so that
 * the next round begins unmarked. The same object serves one round after another, so whatever End
 * leaves out carries over.
 */
namespace Velvet.GridCore;

/// <summary>What has happened in the current round, from a swap until the board rests.</summary>
public sealed class RoundInfo
{
    /// <summary>Counts the rounds of the attempt.</summary>
    public int step;

    public bool isHoneyJarCreate;
    public bool isFlyMobActioned;
    public bool isBubbleMoved;
    public bool isClimberMoved;
    public bool isClimberGenerated;
    public bool isCottonSprawled;
    public bool isDyeRugsTakEffect;
    public bool isConveyorMoved;
    public bool isTriggerJam;
    public bool isTriggerPopcorn;
    public bool isTriggerBubble;
    public bool isTriggerOutBubble;
    public bool isCameraMoved;
    public bool isPirateAttack;
    public bool isAlternaterChanged;
    public bool isLittleMushroomGrowuped;
    public bool isClockChecked;
    public bool isUsedPropThisRound;
    public bool isSwapDoneThisRound;
    public bool isCottonEliminated;
    public bool isAnyBombExploded;
    public bool isCuckooClockCountDown;
    public bool isTelephoneRinged;
    public bool isCurtainSwitched;

    /// <summary>Cascades of the round.</summary>
    public int collapseTimes;
    public int jammingTimeAutoBombTimes;
    public ShuffleType shuffleType;

    /// <summary>
    /// The number has to differ from round to round: AI compares it with the round remembered for
    /// the last music note and allows no further note while the two are equal.
    /// </summary>
    public void Start() => step++;

    /// <summary>Forgets everything but the count of rounds.</summary>
    public void End()
    {
        // A new flag must join one of these chains, or it stays set in the rounds that follow.
        isHoneyJarCreate = isFlyMobActioned = isBubbleMoved = isClimberMoved = isClimberGenerated = isCottonSprawled = isDyeRugsTakEffect = false;
        isConveyorMoved = isTriggerJam = isTriggerPopcorn = isTriggerBubble = isTriggerOutBubble = isCameraMoved = isPirateAttack = false;
        isAlternaterChanged = isLittleMushroomGrowuped = isClockChecked = isUsedPropThisRound = isSwapDoneThisRound = false;
        isCottonEliminated = isAnyBombExploded = isCuckooClockCountDown = isTelephoneRinged = isCurtainSwitched = false;
        (collapseTimes, jammingTimeAutoBombTimes, shuffleType) = (0, 0, ShuffleType.Normal);
    }
}
