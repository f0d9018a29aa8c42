namespace Velvet.Ui;

/// <summary>How whole things come and go: nothing that covers the screen appears or vanishes from one picture to the next.</summary>
public static class Fading
{
    private const float Usual = 0.2f;

    extension(SceneObject item)
    {
        /// <summary>It is there, and not on its way out.</summary>
        public bool IsShown => item.Active && item.Get<FadeGroup>() is not { BlocksTouches: false };

        /// <summary>Switches it on and lets it come into sight, also out of the middle of going.</summary>
        public void FadeIn(float seconds = Usual)
        {
            var isNew = !item.Active || item.Get<FadeGroup>() is null;
            var group = item.GetOrAdd<FadeGroup>();
            if (isNew) group.Alpha = 0;
            item.Active = group.BlocksTouches = true;
            Tween.KillOf(group);
            Tween.Fade(group, 1, seconds);
        }

        /// <summary>Lets it go out of sight, and switches it off then. Touches go through it at once.</summary>
        public Tween FadeOut(float seconds = Usual)
        {
            var group = item.GetOrAdd<FadeGroup>();
            group.BlocksTouches = false;
            Tween.KillOf(group);
            return Tween.Fade(group, 0, seconds).Then(() => (item.Active, group.Alpha, group.BlocksTouches) = (false, 1, true));
        }
    }
}
