/*
 * Answers which animations move a character, and at what speed, from a table read by Init. Add
 * turns each row into one item and files it under the character's id and then under each animation
 * name in it, so a lookup needs both. Init has to run before the lookups, which find nothing until
 * then.
 */
namespace Velvet.HomeMap;

/// <summary>The animations with which each character moves, and how fast. Feet hold the ground only at that pace.</summary>
public sealed class CharactorMoveAnimConfig : Singleton<CharactorMoveAnimConfig>
{
    /// <summary>
    /// Speeds in the table are whole numbers: 250 there becomes 2.5 here.
    /// </summary>
    private const float SpeedUnit = 100;

    private readonly Dictionary<string, Dictionary<string, CharactorMoveAnimConfigItem>> characters = [];

    public static CharactorMoveAnimConfig Current => Instance;

    public void Init()
    {
        // Emptied first, since reading the same rows again would make Add throw on names already
        // filed.
        characters.Clear();
        ConfigTable.Read("CharactorMoveAnimConfig", "[CharactorMoveAnimConfig] Init ObjectConfig", (_, row) => Add(row));
    }

    /// <summary>
    /// Null for an unknown id as well as for an animation that does not move the character.
    /// </summary>
    public CharactorMoveAnimConfigItem? GetAnimItem(string id, string key) => characters.GetValueOrDefault(id)?.GetValueOrDefault(key);

    public bool IsMove(string id, string state) => GetAnimItem(id, state) is not null;

    /// <summary>Whether an animation moves the character on, and which one.</summary>
    public bool IsMoveReturnAnim(string id, string state, out string moveAnim)
    {
        var moves = IsMove(id, state);
        moveAnim = moves ? state : "";
        return moves;
    }

    private void Add(JxJSONObject row)
    {
        var item = new CharactorMoveAnimConfigItem(
            row.GetInt(nameof(KeyCharactorMoveAnimConfigEnum.walkSpeed)) / SpeedUnit,
            row.GetString(nameof(KeyCharactorMoveAnimConfigEnum.walkAnim), ""),
            row.GetInt(nameof(KeyCharactorMoveAnimConfigEnum.runSpeed)) / SpeedUnit,
            row.GetString(nameof(KeyCharactorMoveAnimConfigEnum.runAnim), ""),
            row.GetString(nameof(KeyCharactorMoveAnimConfigEnum.DescendStairsAction), ""),
            row.GetString(nameof(KeyCharactorMoveAnimConfigEnum.ClimbStairsAction), ""));
        var id = row.GetString(nameof(KeyCharactorMoveAnimConfigEnum.id), "");
        if (!characters.TryGetValue(id, out var moves)) characters[id] = moves = [];
        // The names share one item. Add throws on a repeated key, so a name may occur only once
        // among the rows of one id.
        foreach (var animation in item.Animations) moves.Add(animation, item);
    }
}
