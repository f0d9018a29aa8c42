namespace Velvet.GridCore;

/// <summary>What is done with some pieces before all of their cell is cleared. Each answers how often they are hit then.</summary>
public static partial class PieceKinds
{
    private static int Weaken(ElementModel piece)
    {
        piece.hp = 1;
        return CellClearing.Unlimited;
    }

    private static int Expose(ElementModel piece)
    {
        piece.isInvincible = false;
        return CellClearing.Unlimited;
    }

    private static int FillUmbrella(ElementModel umbrella)
    {
        umbrella.umbrellaColorsGot.AddRange(umbrella.umbrellaColorsToGet);
        umbrella.umbrellaColorsToGet.Clear();
        return Weaken(umbrella);
    }

    private static int OpenDoor(ElementModel door)
    {
        Engine.Instance!.grid.UseSpoonOnDoor(door);
        return Weaken(door);
    }

    /// <summary>It needs no hit: a full lawnmower drives off by itself.</summary>
    private static int FillLawnmower(ElementModel lawnmower)
    {
        Engine.Instance!.grid.UseSpoonOnLawnmower(lawnmower);
        if (LevelController.current?.currGridView?.GetElement(lawnmower) is ElementLawnmower view) view.FullProgressValue();
        lawnmower.Fill();
        return 0;
    }

    /// <summary>Carriages are not hit one by one: the spoon collects the whole train.</summary>
    private static int CollectTrain(ElementModel carriage)
    {
        if (carriage.CanUseProp(PropsType.Spoon)) Engine.Instance!.CollectTrain();
        return 0;
    }
}
