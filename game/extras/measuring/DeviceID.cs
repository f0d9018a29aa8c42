namespace JxCore;

/// <summary>What the identity of a device was made from; the numbers stand in files.</summary>
public enum DeviceIDType { VantorID, IDFA, IDFV, AAID, AID }

/// <summary>Who a device is.</summary>
public sealed record DeviceID(DeviceIDType type, string id);
