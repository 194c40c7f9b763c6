using System.Numerics;

namespace Engine;

/// <summary>A thing in a scene: a name, a place in the tree, a pose, and the components that make it do something.</summary>
public class SceneObject
{
    SceneObject? m_parent;
    bool m_active = true;
    bool m_ending;
    Vector2 m_localPosition;
    float m_localRotation;
    Vector2 m_localScale = Vector2.One;
    Matrix3x2 m_worldMatrix;
    bool m_worldMatrixKnown;

    public SceneObject() : this("") { }

    public SceneObject(string name)
    {
        Name = name.Length > 0 ? name : GetType().Name;
        Children = new ObjectList(this);
        Components = new ComponentList(this);
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";

    /// <summary>The physics layer, by number; see <see cref="Layers"/>.</summary>
    public int Layer { get; set; }

    public ObjectList Children { get; }
    public ComponentList Components { get; }

    /// <summary>False once destroyed; plain fields stay readable.</summary>
    public bool Exists { get; private set; } = true;

    public Scene? Scene { get; private set; }

    /// <summary>Its own switch; <see cref="IsActive"/> also asks everything above it.</summary>
    public bool Active
    {
        get => m_active;
        set
        {
            if (m_active == value) return;
            m_active = value;
            m_parent?.ChildrenChanged();
            if (Scene != null) RefreshActive();
        }
    }

    /// <summary>In a scene, and active with everything above it.</summary>
    public bool IsActive { get; private set; }

    /// <summary>Counts how often it was switched off, so that a routine notices it.</summary>
    internal int ActiveLife { get; private set; }

    /// <summary>Keeps its local pose when it moves to another parent.</summary>
    public SceneObject? Parent
    {
        get => m_parent;
        set => MoveTo(value, keepWorldPose: false);
    }

    public void MoveTo(SceneObject? parent, bool keepWorldPose)
    {
        if (parent == m_parent) return;
        if (parent is { Exists: false }) throw new InvalidOperationException($"{Name} can't move below {parent.Name}, which is destroyed.");
        for (var above = parent; above != null; above = above.m_parent)
        {
            if (above == this) throw new InvalidOperationException($"{Name} can't be its own parent.");
        }

        var (position, rotation) = (Position, Rotation);
        m_parent?.Children.Remove(this);
        m_parent?.ChildrenChanged();
        m_parent = parent;
        parent?.Children.Insert(this);
        parent?.ChildrenChanged();
        ForgetWorldMatrix();
        if (keepWorldPose) (Position, Rotation) = (position, rotation);
        if (parent?.Scene != Scene) SetScene(parent?.Scene);
        RefreshActive();
    }

    // The pose. Upwards is positive, angles are degrees and turn counter-clockwise.

    public virtual Vector2 LocalPosition
    {
        get => m_localPosition;
        set { m_localPosition = value; ForgetWorldMatrix(); }
    }

    public float LocalRotation
    {
        get => m_localRotation;
        set { m_localRotation = value; ForgetWorldMatrix(); }
    }

    public Vector2 LocalScale
    {
        get => m_localScale;
        set { m_localScale = value; ForgetWorldMatrix(); }
    }

    /// <summary>Farther things have a greater depth and are drawn first among their brothers and sisters.</summary>
    public float Depth
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            m_parent?.Children.ForgetDepths();
        }
    }

    /// <summary>In the world, as of the last physics step.</summary>
    public Vector2 Position
    {
        get => m_parent == null ? m_localPosition : WorldMatrix.Translation;
        set => LocalPosition = m_parent == null || !Matrix3x2.Invert(m_parent.WorldMatrix, out var toParent)
            ? value
            : Vector2.Transform(value, toParent);
    }

    public float Rotation
    {
        get => m_parent == null ? m_localRotation : m_parent.Rotation + m_localRotation;
        set => LocalRotation = m_parent == null ? value : value - m_parent.Rotation;
    }

    /// <summary>From its own coordinates to the world's.</summary>
    public Matrix3x2 WorldMatrix
    {
        get
        {
            if (!m_worldMatrixKnown)
            {
                m_worldMatrix = m_parent == null ? LocalMatrix : LocalMatrix * m_parent.WorldMatrix;
                m_worldMatrixKnown = true;
            }

            return m_worldMatrix;
        }
    }

    public virtual Matrix3x2 LocalMatrix => MatrixOf(m_localPosition, m_localRotation, m_localScale);

    /// <summary>Changes whenever the pose in the world may have changed.</summary>
    internal int PoseVersion { get; private set; }

    /// <summary>Set by a moving body: its place between the last two physics steps.</summary>
    internal IBlendedPose? BlendedPose { get; set; }

    /// <summary>Where it is drawn: between the last two physics steps. What follows it on the screen asks for this.</summary>
    public Vector2 DrawnPosition => DrawnMatrix.Translation;

    public Matrix3x2 DrawnMatrix => m_parent == null ? DrawnLocalMatrix : DrawnLocalMatrix * m_parent.DrawnMatrix;

    internal virtual Matrix3x2 DrawnLocalMatrix =>
        BlendedPose is { } blended && blended.TryGet(out var position, out var rotation)
            ? MatrixOf(position, rotation, m_localScale)
            : LocalMatrix;

    // What is seen.

    /// <summary>Switches the drawing of this object and all below it; nothing else changes.</summary>
    public bool Visible { get; set; } = true;

    /// <summary>Multiplies the colour of this object and of all below it.</summary>
    public Color Shade { get; set; } = Color.White;

    /// <summary>Draws this object alone, in its own coordinates; children follow on top.</summary>
    protected internal virtual void Paint(Painter painter) { }

    /// <summary>After all below it was drawn.</summary>
    protected internal virtual void PaintEnd(Painter painter) { }

    /// <summary>Not drawn with the scene, but after all scenes.</summary>
    internal virtual bool IsDrawnLast => false;

    // Finding.

    public T? Find<T>() where T : class => Components.Find<T>();

    /// <summary>The component that must be there.</summary>
    public T Get<T>() where T : class =>
        Find<T>() ?? throw new InvalidOperationException($"{Name} has no {typeof(T).Name}.");

    /// <summary>Itself, then all below it, parents first; things of the scene or components, whatever T names.</summary>
    public IEnumerable<T> All<T>(bool alsoInactive = true) where T : class
    {
        if (!alsoInactive && !m_active) yield break;
        if (this is T self) yield return self;
        for (var i = 0; i < Components.Count; i++)
        {
            if (Components[i] is T component) yield return component;
        }

        for (var i = 0; i < Children.Count;)
        {
            var child = Children[i];
            foreach (var found in child.All<T>(alsoInactive)) yield return found;
            // Whoever looks for things may take them away.
            if (i < Children.Count && Children[i] == child) i++;
        }
    }

    public SceneObject? FindChild(string name)
    {
        foreach (var child in Children)
        {
            if (child.Name == name) return child;
            if (child.FindChild(name) is { } found) return found;
        }

        return null;
    }

    /// <summary>The nearest of this type: this object, or one above it.</summary>
    public T? FindAbove<T>() where T : class
    {
        for (var at = this; at != null; at = at.m_parent)
        {
            if ((at as T ?? at.Find<T>()) is { } found) return found;
        }

        return null;
    }

    // The end.

    /// <summary>At the end of this frame, with all below it.</summary>
    public void Destroy() => Runtime.Current.Schedule.Doom(this);

    /// <summary>Inside this call. A loop over <see cref="Children"/> can't go on after that: use <see cref="Destroy"/> there.</summary>
    public void DestroyNow()
    {
        if (!Exists || m_ending) return;
        m_ending = true;
        Active = false;
        End();
        Parent = null;
        Scene = null;
    }

    public void DestroyAfter(double seconds) => Runtime.Current.Schedule.DoomAfter(this, seconds);

    public override string ToString() => Name;

    /// <summary>A child came, went, moved or was switched.</summary>
    protected internal virtual void ChildrenChanged() { }

    internal static Matrix3x2 MatrixOf(Vector2 position, float rotation, Vector2 scale)
    {
        var (sin, cos) = rotation == 0 ? (0, 1) : MathF.SinCos(rotation * (MathF.PI / 180));
        return new(scale.X * cos, scale.X * sin, -scale.Y * sin, scale.Y * cos, position.X, position.Y);
    }

    /// <summary>Brings a whole tree to life: all are created, then all enabled, parents first.</summary>
    internal void EnterScene(Scene scene)
    {
        SetScene(scene);
        RefreshActive();
    }

    protected void ForgetWorldMatrix()
    {
        PoseVersion++;
        // Where the matrix is forgotten already, so are those of all children.
        if (!m_worldMatrixKnown) return;
        m_worldMatrixKnown = false;
        foreach (var child in Children) child.ForgetWorldMatrix();
    }

    void SetScene(Scene? scene)
    {
        Scene = scene;
        foreach (var child in Children) child.SetScene(scene);
    }

    void RefreshActive()
    {
        var schedule = Runtime.CurrentOrNone?.Schedule;
        MarkActive(m_parent?.IsActive ?? (Scene != null && Scene.Root == this));
        schedule?.UpdateTree(this);
    }

    void MarkActive(bool aboveIsActive)
    {
        var active = aboveIsActive && m_active && Exists;
        if (IsActive && !active) ActiveLife++;
        IsActive = active;
        foreach (var child in Children) child.MarkActive(active);
    }

    void End()
    {
        Exists = false;
        BlendedPose = null;
        for (var i = 0; i < Components.Count; i++) Runtime.CurrentOrNone?.Schedule.End(Components[i]);
        for (var i = 0; i < Children.Count; i++) Children[i].End();
    }
}

/// <summary>A pose between two physics steps, in the coordinates of the object's parent.</summary>
interface IBlendedPose
{
    bool TryGet(out Vector2 position, out float rotation);
}
