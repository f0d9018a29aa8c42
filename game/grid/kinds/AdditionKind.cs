namespace Velvet.GridCore;

/// <summary>A kind of layer under the pieces.</summary>
/// <param name="IsConvey">Conveyor belts carry it along.</param>
public sealed partial record AdditionKind(AdditionType Type, ItemTraits Traits = ItemTraits.None, bool IsConvey = false);
