namespace Velvet.Players;

/// <summary>A part of the player's file that another subsystem keeps.</summary>
public interface IDataModel
{
    /// <summary>Its key in the file.</summary>
    string GetMainKey();
    DataModelPriority GetPriority();
    void SetUserModel(UserModel user);

    /// <summary>What stands in the record; nothing when that has no such part.</summary>
    JxJSONObject? SerializeToJson(UserDataSerializeType type);
    void DeserializeFromJson(JxJSONObject? jsonData, UserDataDeserializeType type);
    void Reset();

    /// <summary>The player's account has changed.</summary>
    void ChangeUID();
}

/// <summary>The order in which the parts are read and written.</summary>
public enum DataModelPriority
{
    High,
    Middle,
    Low,
}

/// <summary>Who a record is written for.</summary>
public enum UserDataSerializeType
{
    /// <summary>The file of this device.</summary>
    Local,
    ServerFull,
}

/// <summary>Where a record comes from.</summary>
public enum UserDataDeserializeType
{
    Local,

    /// <summary>The copy that the server keeps, which replaces the progress of this device.</summary>
    ServerOverride,
}
