namespace Velvet.BoardCore;

/// <summary>Effects whose particles show single pictures of a sheet. Its pictures lie in bundles, one for each colour or kind.</summary>
public sealed partial class ParticleManager
{
    /// <summary>A number chooses pictures of the sheet.</summary>
    public bool m_One_MatSystem { get; init; } = true;
    public int m_ImageTotalCnt { get; init; }
    public int m_ImageBundleCnt { get; init; }

    /// <summary>Each particle draws one of the first pictures of the bundle; without it each system has its own.</summary>
    public bool m_ImageRandom { get; init; }
    public int m_ImageRandomCnt { get; init; }

    /// <summary>Plays at a place, <paramref name="z"/> in front of it, with the pictures of a bundle.</summary>
    public void Play(Vector3 pos, int tex_index, float z)
    {
        Set(pos, z);
        if (m_One_MatSystem && IsSetUp(m_ImageTotalCnt > 0 && m_ImageBundleCnt > 0))
            foreach (var (i, system) in m_ListParticle.Index()) system.Frame = m_ImageRandom ? AnyOf(tex_index * m_ImageBundleCnt) : OneOf(tex_index * m_ImageBundleCnt, i);
        Begin();
    }

    /// <summary>Plays in one colour, without a sheet.</summary>
    public void Play(Vector3 pos, Color color, float z)
    {
        Set(pos, z);
        if (IsSetUp(true))
            foreach (var system in m_ListParticle) (system.HasSheet, system.StartColor) = (false, color);
        Begin();
    }

    /// <summary>Plays until <see cref="Play_Loop_Stop"/>.</summary>
    public void Play_Loop_Start(Vector3 pos, float dz)
    {
        Set(pos, dz);
        foreach (var system in m_ListParticle) system.Play(below: false);
    }

    public void Play_Loop_Stop(float delay) => CallLater(Restore, delay);

    /// <summary>Particles are born in a box of this size.</summary>
    public void SetShapeBox(Vector3 box)
    {
        foreach (var system in m_ListParticle) system.BirthBox = box / 2;
    }

    private void Set(Vector3 pos, float z)
    {
        foreach (var system in m_ListParticle) system.Stop(below: false);
        Transform.Position = pos + new Vector3(0, 0, z);
    }

    private bool IsSetUp(bool isSheet)
    {
        if (isSheet && m_ListParticle.Count > 0) return true;
        JxDebug.LogError($"EffectManager가 세팅되지 않았습니다. : {Owner.Name}");
        return false;
    }

    private Spread AnyOf(int first)
    {
        if (first + m_ImageRandomCnt <= m_ImageTotalCnt) return new(FrameOf(first), FrameOf(first + m_ImageRandomCnt - 1));
        JxDebug.LogError($"이펙트 이미지의 갯수를 벗어난 범위가 입력됨.{Owner.Name}");
        return FrameOf(first);
    }

    private Spread OneOf(int first, int number)
    {
        if (first + number < m_ImageTotalCnt) return FrameOf(first + number);
        JxDebug.LogError($"이펙트 index보다 이미지가 적다!{Owner.Name}");
        return FrameOf(first);
    }

    /// <summary>The middle of a picture's share of the sheet.</summary>
    private float FrameOf(int picture) => (picture + 0.5f) / m_ImageTotalCnt;
}
