/*
 * Keeps the clock of a system, bears its particles and moves them. Move is one step: it ages and
 * moves the living ones, then sends the births of stream and bursts that have fallen due, each at
 * the age it has reached by now. Bear draws everything random from a Dice made of the seed, the
 * stream or burst, and a running number. The counters only go forward, so BeginTime has to set
 * them back before a run starts again.
 */
namespace VelvetEngine;

/// <summary>
/// Births and flight. Where a particle is follows from its age alone, and its random numbers from its place in the order of births,
/// so that a jump in time ends in the same picture as playing.
/// </summary>
public sealed partial class ParticleSystem
{
    /// <summary>Numbers the particles of the steady stream; bursts have higher ones.</summary>
    private const int Stream = 0;

    private double time;
    private double nextOfStream;
    private int bornOfStream;
    /// <summary>
    /// Counts on through all rounds of a loop; index and round are both derived from it.
    /// </summary>
    private int nextBurst;
    private uint seed = 1;
    private Vector3 place;

    /// <summary>The latest place is known, so that particles can be born along the way.</summary>
    private bool hasPlace;

    /// <summary>Seconds since it was started.</summary>
    public float Time
    {
        get => (float)time;
        set
        {
            // Living particles stay, but the counters return to 0, so the next emitting step also
            // sends the births that lie before the new time.
            BeginTime();
            time = value;
        }
    }

    private void Reset()
    {
        count = 0;
        BeginTime();
    }

    private void BeginTime()
    {
        time = nextOfStream = 0;
        bornOfStream = nextBurst = 0;
        hasPlace = false;
        // With Seed 0 the last seed stays. PlayOne then draws a new one but ShowOneAt does not, so
        // going back and forth in time shows one and the same run.
        if (Seed != 0) seed = (uint)Seed;
    }

    private void Move(float seconds)
    {
        time += seconds;
        // Comes before the births, because Bear already moves a new particle on by its age.
        Fly(seconds);
        if (!isEmitting) return;
        var now = time - layer.Delay;
        if (now < 0) return;
        var from = place;
        place = Transform.Position;
        // Points back along the object's path, per second: from x 0 to 1 in 0.1 seconds gives -10,
        // so a particle born 0.05 seconds ago starts 0.5 behind. Without a known place there is no
        // path to spread births along.
        var way = hasPlace && layer.InWorld && seconds > 0 ? (from - place) / seconds : Vector3.Zero;
        hasPlace = true;
        SendStream(now, way);
        SendBursts(now);
        if (!Loops && now >= Duration) isEmitting = false;
    }

    private void Fly(float seconds)
    {
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            ref var particle = ref particles[i];
            particle.TimeLeft -= seconds;
            if (particle.TimeLeft <= 0) continue;
            FlyOn(ref particle, seconds);
            // Moving survivors down in turn keeps them oldest first, as Living promises.
            if (kept < i) particles[kept] = particle;
            kept++;
        }
        count = kept;
    }

    private void FlyOn(ref Particle particle, float seconds)
    {
        var way = WayAfter(particle, particle.StartLife - particle.TimeLeft);
        // Adds only what the way has grown by, so a position written from outside is kept and
        // flown on from.
        particle.Position += way - particle.Way;
        particle.Way = way;
        particle.Angle += particle.Spin * seconds;
    }

    private Vector3 WayAfter(in Particle particle, float age)
    {
        // The speed summed up over the age: drag 1 turns one second into 0.63. Without drag the
        // formula would divide by zero.
        var run = layer.Drag > 0 ? (1 - MathF.Exp(-layer.Drag * age)) / layer.Drag : age;
        var (x, y) = (particle.Velocity.X * run, particle.Velocity.Y * run - layer.Gravity * particle.Scale * age * age / 2);
        if (layer.Sway[0] != 0)
            x += layer.Sway[0] * particle.Scale * (MathF.Sin(particle.SwayStart + layer.Sway[1] * MathF.Tau * age) - MathF.Sin(particle.SwayStart));
        return new(x, y, particle.Velocity.Z * run);
    }

    private void SendStream(double now, Vector3 way)
    {
        if (EmissionRate <= 0)
        {
            // Moves along with the clock, so that a later rate does not make up for the pause in
            // one go.
            nextOfStream = now;
            return;
        }
        // A rate that has just grown does not wait for the particle that the old rate promised.
        nextOfStream = Math.Min(nextOfStream, now + 1 / EmissionRate);
        // Rate 10 and a first step of 0.25 seconds bear three, with ages 0.25, 0.15 and 0.05.
        while (nextOfStream <= now && (Loops || nextOfStream < Duration))
        {
            var age = (float)(now - nextOfStream);
            Bear(age, new(seed, Stream, bornOfStream++), way * age);
            nextOfStream += 1 / (double)EmissionRate;
        }
    }

    private void SendBursts(double now)
    {
        var bursts = layer.Bursts.Length;
        while (bursts > 0 && (Loops || nextBurst < bursts))
        {
            var index = nextBurst % bursts;
            // With two bursts and a duration of 3, number 5 is the second burst of the third
            // round, 6 seconds after its listed time. The least round of 0.01 keeps a loop without
            // duration from running forever. The list has to be in order of time, since the first
            // burst not yet due ends the search.
            var at = layer.Bursts[index][0] + nextBurst / bursts * Math.Max(Duration, 0.01);
            if (at > now) return;
            nextBurst++;
            var number = index == 0 ? FirstBurst : (int)layer.Bursts[index][1];
            for (var i = 0; i < number; i++) Bear((float)(now - at), new(seed, nextBurst, i), Vector3.Zero);
        }
    }

    /// <summary>Adds a particle that was born some seconds ago, unless its life is over already.</summary>
    private void Bear(float age, Dice dice, Vector3 shift)
    {
        var life = dice.In(Life);
        if (!Emits || age >= life || count >= layer.Most) return;
        if (count == particles.Length) Array.Resize(ref particles, Math.Min(layer.Most, Math.Max(32, count * 2)));
        ref var particle = ref particles[count++];
        particle = default;
        (particle.StartLife, particle.TimeLeft) = (life, life - age);
        // Each draw moves the dice on, so another order here changes the picture that a seed
        // gives.
        particle.Size = dice.In(Size);
        particle.Angle = dice.In(Spread.Of(layer.Angle));
        particle.Spin = dice.In(Spin);
        particle.SwayStart = dice.Share() * MathF.Tau;
        particle.Frame = dice.In(Frame);
        particle.Custom = new(dice.In(Spread.Of(layer.Custom)), 0, 0, 0);
        particle.Color = ColorOf(dice.Share());
        particle.Scale = 1;
        var (sin, cos) = MathF.SinCos(dice.In(Spread.Of(layer.Direction)) * Numbers.Radians);
        particle.Velocity = new Vector3(cos, sin) * dice.In(Spread.Of(layer.Speed));
        particle.Position = BirthPlace(ref dice);
        if (layer.InWorld) MoveIntoWorld(ref particle, shift);
        FlyOn(ref particle, age);
    }

    private void MoveIntoWorld(ref Particle particle, Vector3 shift)
    {
        var toWorld = Transform.ToWorld;
        particle.Scale = toWorld.X.Length;
        particle.Size *= particle.Scale;
        particle.Velocity = toWorld.Direction(particle.Velocity);
        particle.Position = toWorld.Point(particle.Position) + shift;
    }

    private Vector3 BirthPlace(ref Dice dice)
    {
        var middle = new Vector3(layer.At[0], layer.At[1]);
        // The first source that is set wins, and the sprite alone leaves out At. Its point goes
        // through the world into local space, which MoveIntoWorld expects.
        if (BirthSprite is { Gone: false, Sprite: { } shape }) return Transform.PointToLocal(BirthSprite.Transform.PointToWorld(Within(shape, ref dice)));
        if (BirthBox is { } box) return middle + new Vector3(Side(ref dice) * box.X, Side(ref dice) * box.Y, Side(ref dice) * box.Z);
        if (layer.Box.Length > 0)
            return middle + new Vector3(Side(ref dice) * layer.Box[0], Side(ref dice) * layer.Box[1], layer.Box.Length > 2 ? Side(ref dice) * layer.Box[2] : 0);
        return layer.Radius > 0 ? middle + InDisc(ref dice) * layer.Radius : middle;
    }

    /// <summary>Inside the oval of the drawn part: corners of a picture are seldom filled.</summary>
    private static Vector3 Within(Sprite shape, ref Dice dice)
    {
        var (middle, half) = ((shape.Low + shape.High) / 2, (shape.High - shape.Low) / 2);
        return middle + (Vector2)InDisc(ref dice) * half;
    }

    private static Vector3 InDisc(ref Dice dice)
    {
        var (sin, cos) = MathF.SinCos(dice.Share() * MathF.Tau);
        // The root spreads them evenly: a quarter of the shares falls within half the radius,
        // which is a quarter of the area.
        return new Vector3(cos, sin) * MathF.Sqrt(dice.Share());
    }

    private static float Side(ref Dice dice) => dice.Share() * 2 - 1;

    private Color ColorOf(float share)
    {
        var palette = layer.Palette;
        // A single colour is already in StartColor, set by Layer, and would otherwise count twice.
        // Of three colours, a share of 0.7 takes the last.
        return palette.Length < 2 ? StartColor : palette[(int)(share * palette.Length)] * StartColor;
    }
}
