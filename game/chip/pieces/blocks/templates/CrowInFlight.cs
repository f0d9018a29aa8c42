namespace Velvet.ChipCore;

/// <summary>Crows with open wings, looking to the left. Places are those of the drawings, which are a hundred units wide.</summary>
internal static class CrowInFlight
{
    private const float Unit = BoardManager.slotoffset / 100;

    public static SceneObject Plain => new("Look")
    {
        EffectPictures.Drawn("crow-flying", default),
        NewWing("Near", 62, 54, 1, order: 1),
        NewWing("Far", 24, 54, -1, order: -1),
    };

    public static SceneObject Magical => new("Look")
    {
        EffectPictures.Drawn("crow-magic-flying", default),
        NewWing("Near", 57, 60, 0.86f, order: 1),
        NewWing("Far", 25, 60, -0.86f, order: -1),
    };

    /// <summary>A wing that turns about its shoulder; a negative size is the other wing.</summary>
    private static SceneObject NewWing(string name, float x, float y, float size, int order)
    {
        // Where the shoulder is in the drawing of the wing.
        var shoulder = new Vector3(62 - 50, 50 - 54) * Unit;
        var feathers = new SceneObject("Feathers", new Transform { LocalScale = new(size, float.Abs(size), 1) })
        {
            EffectPictures.Drawn("crow-wing", -shoulder, order),
        };
        return new(name, new Transform { LocalPosition = new Vector3(x - 50, 50 - y) * Unit }) { feathers };
    }
}
