using System.Runtime.CompilerServices;
using Velvet.Assets;
using static Velvet.GridCore.LookParts;

namespace Velvet.GridCore;

/// <summary>What moves over the board on wheels and wings, with what belongs to it.</summary>
internal static class VehicleTemplates
{
    [ModuleInitializer]
    internal static void Register() => PooledTemplate.Register(
    [
        new PooledView("Level/Elements/SkelTrainTicket", static () => NewPiece(new ElementTrainTicket(), NewSkeleton("Body", "Level/Elements/SkelTrainTicket"))) { Ready = 3 },
        NewStation("Level/Elements/SkelTrainStation_Left"),
        NewStation("Level/Elements/SkelTrainStation_Up"),
        NewStation("Level/Elements/SkelTrainStation_Right"),
        NewStation("Level/Elements/SkelTrainStation_Down"),
        new PooledPiece("Level/Elements/SkelFairy"),
        new PooledPiece("Level/Elements/SkelLollipop"),
        new PooledPiece("Level/Elements/SkelFairyDestination"),
    ]);

    private static PooledView NewStation([Names<SceneObject>] string path) => new(path, () => NewPiece(new ElementTrainStation(), NewSkeleton("Body", path)));
}
