namespace Velvet.Players;

/// <summary>What one room keeps in the record of the home map. The start lists all of them, in the order in which one leans on another.</summary>
/// <param name="Keys">The names in the file that are no plain value.</param>
internal sealed record RecordPart(params string[] Keys)
{
    /// <summary>Makes it what a new player has.</summary>
    public Action<UserModel>? Begin { get; init; }

    /// <summary>The player is another account from now on.</summary>
    public Action<UserModel>? ChangeAccount { get; init; }

    /// <summary>The player leaves, or a day ends.</summary>
    public Action<UserModel>? Leave { get; init; }

    public Action<UserModel, JxJSONObject, UserDataSerializeType>? Write { get; init; }

    /// <summary>Each reads something that can be damaged alone. What is missing in the record is missing for the player.</summary>
    public IReadOnlyList<Action<UserModel, JxJSONObject, UserDataDeserializeType>> Read { get; init; } = [];

    /// <summary>Read only from the file of this device, when all parts have been.</summary>
    public IReadOnlyList<FileValue> Values { get; init; } = [];
}
