namespace Nestwick.Studio;

/// <summary>The smallest scene that takes the whole road: the classroom, with a ball to push about.</summary>
internal static class ClassroomChapter
{
    private const float Floor = 0.9f;

    public static void Write(Book book)
    {
        var room = DrawingDesk.Art.Get("rooms/classroom");
        var ball = DrawingDesk.Art.Get("pieces/BallSoccer").Centered();
        var view = Rect.FromMinMax(new(-640f / DrawingDesk.UnitsPerSceneUnit, 0f), new(640f / DrawingDesk.UnitsPerSceneUnit, 10f));

        book.Content(ShellChapter.ContentName).AddScene("Main", Thing("Classroom").With<VantoNavigation.DelayableSceneController>().Holding(
            HomeButtonSketch.Make().With<VantoApp.ProjectHomeButtonHandler>(),
            Thing("Camera").At(view.Center, -10f).With(out Camera camera, camera => (camera.IsMain, camera.LayerMask) = (true, 1)),
            Thing("Room").At(0f, 0f, 2f).Showing(room),
            Thing("Furniture").At(0f, 0f, 1f).Holding(room.Places("socket").Select(place =>
                Thing(place.Name).At(place.Position).Showing(DrawingDesk.Art.Get($"fixtures/{place.Name}")))),
            Thing("Ball").At(view.Center).Showing(ball).With<PlayBall>(play =>
            {
                play.Camera = camera;
                play.m_Radius = ball.Bounds.Size.X / 2f;
                play.m_Pitch = Rect.FromMinMax(view.Min with { Y = Floor }, view.Max);
                (play.m_Grab, play.m_Bounces) = (SoundDesk.Clip("Pop"), SoundDesk.Variants("RubberDrop"));
            })));
    }
}
