namespace Engine;

/// <summary>One playing of a clip: how far it is.</summary>
sealed class ClipRun(Clip clip, ClipWrap wrap, float from)
{
    float m_time = from;
    // Calls at the very start are due in the first frame.
    float m_called = from - 1e-4f;
    bool m_backwards;

    public Clip Clip => clip;
    public bool IsDone { get; private set; }

    /// <summary>A call of a clip started it in this frame: it moves on from the next one.</summary>
    public bool Waits { get; set; }

    public void Advance(object target, float seconds)
    {
        m_time += seconds;
        var length = clip.Length;
        if (wrap is ClipWrap.Loop or ClipWrap.BackAndForth && length > 0)
        {
            while (m_time >= length)
            {
                clip.MakeCalls(target, m_called, length);
                m_time -= length;
                m_called = -1e-4f;
                if (wrap == ClipWrap.BackAndForth) m_backwards = !m_backwards;
            }
        }

        var time = Math.Min(m_time, length);
        clip.Show(target, m_backwards ? length - time : time);
        // Before the calls: one of them may start this clip again.
        if (wrap == ClipWrap.Once && m_time >= length) IsDone = true;
        var called = m_called;
        m_called = time;
        clip.MakeCalls(target, called, time);
    }
}
