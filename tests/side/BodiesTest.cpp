// Objects with bodies: how they are made, moved and removed.
#include <numbers>

#include "objects/InitFunctions.h"
#include "physics/PhysObj_BodyUserData.h"
#include "physics/PhysObj_Material.h"
#include "side/SideScene.h"

namespace {

constexpr double pi = std::numbers::pi;

class Bodies : public SideScene {
protected:
    static GameObj& Add(const Text& type, double x = 0, double y = 0, const Text& params = "") {
        return *PhysicsBase::AddPhysObjAt(type, x, y, 0, 1, params);
    }
};

TEST_F(Bodies, FallInTheSideViewButNotOnAParkingLotOrOnTheRoad) {
    static const InitFunctions functions{{"InitNamedCar", [](GameObj& go) { go.name = "car"; }}};
    Define(Body("parked", Box(40, 40), "InitNamedCar"));
    Start(Obj("ball", "a", 0, 0) + Obj("parked", "", 200, 0));
    Tick(60);
    EXPECT_EQ(Place("a").y, 0);

    Start(Obj("ball", "a", 0, 0));
    Tick(60);
    EXPECT_NEAR(Get("a").GetBodyLinearVelocity(0).y, 1000, 0.01);
    EXPECT_NEAR(Place("a").y, 500, 10);

    Game::isRoadGame = true;
    PhysicsBase::SetGravity(1000);
    EXPECT_EQ(PhysicsBase::GetPhysicsSpace()->gravity, Point{});
}

TEST_F(Bodies, AreTurnedScaledAndMirroredAsPlaced) {
    Define(R"(<physobj name="flag"><body pos="10,0">
                <shape type="poly" col="1,15" material="heavy" vertices="0,0, 30,0, 0,30"/>
                <shape type="circle" col="1,15" material="heavy" pos="5,0" radius="4"/></body></physobj>)");
    Start("");
    const GameObj& go =
        *PhysicsBase::AddPhysObjAt("flag", 100, 100, 90, 2, "game_layer=Centre", "f", false, true);
    EXPECT_AT(Place("f"), 100, 120, 1e-9);
    EXPECT_DOUBLE_EQ(go.dir, -pi / 2);
    EXPECT_DOUBLE_EQ(go.GetBodyAngle(0), -pi / 2);
    EXPECT_EQ(go.zpos, GameLayers::GetZPosByName("Centre"));
    const auto& shapes = go.GetBody().GetShapes();
    EXPECT_AT(shapes.at(0).GetMoments().centre, -20, 20, 1e-9);
    EXPECT_AT(shapes.at(1).centre, -10, 0, 1e-9);
    EXPECT_EQ(shapes.at(1).radius, 8);
    EXPECT_EQ(Add("flag").GetBody().GetShapes().at(1).radius, 4);
}

TEST_F(Bodies, MoveTheirOriginToTheirWeightWhenTheLastShapeSaysSo) {
    const Text shifted = R"(<shape type="circle" material="heavy" pos="40,0" radius="10" shiftcom="true"/>)";
    Define(Body("last", Circle(10) + shifted) + Body("first", shifted + Circle(10)));
    Start(Obj("last", "a", 100, 0) + Obj("first", "b", 100, 0));
    EXPECT_AT(Place("a"), 120, 0, 1e-9);
    EXPECT_AT(Get("a").phys_bodyOffset, 20, 0, 1e-9);
    EXPECT_AT(Get("a").GetBody().GetShapes()[0].centre, -20, 0, 1e-9);
    EXPECT_AT(Place("b"), 100, 0, 1e-9);
}

TEST_F(Bodies, TellTheirInitFunctionAlsoWhatTheirDefinitionDoesNotDeclare) {
    static const InitFunctions functions{{"InitEager", [](GameObj& go) {
                                              Utils::GetParams(go.initParams);
                                              go.state = Utils::GetParamInt("eagerness");
                                          }}};
    Define(Body("eager", Circle(10), "InitEager") + Plain("bodiless", "InitEager"));
    Start(Obj("eager", "a", 0, 0, "eagerness=7") + Obj("bodiless", "b", 0, 0, "eagerness=7"));
    EXPECT_EQ(Get("a").state, 7);
    EXPECT_EQ(Get("b").state, 7);
}

TEST_F(Bodies, KnowTheirOwner) {
    Start(Obj("ball", "a", 0, 0));
    const auto link = [](const GameObj& go) {
        return std::any_cast<PhysObj_BodyUserData>(go.GetBody().userData);
    };
    EXPECT_EQ(link(Get("a")).gameObjectIndex, Get("a").listIndex);
    EXPECT_EQ(link(Get("a")).type, "ball");

    const int active = GameObjects::CountActive();
    const GameObj* loner = PhysicsBase::AddPhysObjAt("ball", 0, 0, 0, 1, "", "", true);
    EXPECT_EQ(link(*loner).independantGO, loner);
    EXPECT_EQ(GameObjects::CountActive(), active);
    EXPECT_EQ(Reports([] { EXPECT_EQ(PhysicsBase::AddPhysObjAt("ghost", 0, 0), nullptr); }),
              "error in AddPhysObjAt() - can't find object ghost\n");
}

TEST_F(Bodies, WeighTheirAreaAndAnswerToImpulsesAndLimits) {
    Start("");
    GameObj& box = Add("box");
    EXPECT_DOUBLE_EQ(box.GetBodyMass(0), 1.6);
    box.ApplyImpulse(480, 0);
    box.ApplyForce(0, 400);
    box.LimitVelocity_Engine(100);
    EXPECT_AT(box.GetBodyLinearVelocity(0), 60, 80, 1e-9);
    box.SetBodyLinearVelocity(0, -350, 900);
    box.LimitXVelocity_Engine(200);
    EXPECT_AT(box.GetBodyLinearVelocity(0), -200, 900, 1e-9);
    box.LimitYVelocity_Engine(40);
    EXPECT_AT(box.GetBodyLinearVelocity(0), -200, 40, 1e-9);

    GameObj& ball = Add("ball");
    ball.SetBodyShapeRadius(0, 0, 20);
    ball.SetBodyShapeMaterial(0, 0, "veryheavy");
    EXPECT_DOUBLE_EQ(ball.GetBodyMass(0), pi * 400 * 6 / 1000);
    EXPECT_EQ(Add("box", 0, 0, "fixed").GetBody().GetType(), BodyType::Static);
}

TEST_F(Bodies, BounceOffASpringboardAsHighAsTheyFell) {
    Define(Body("board", Box(200, 20, "springboard")));
    Start(Obj("board", "", 0, 320, "fixed=true") + Obj("ball", "a", 0, 100));
    Tick(50);
    double highest = 300;
    for (int tick = 0; tick < 150; ++tick) {
        Tick();
        highest = std::min(highest, Place("a").y);
    }
    EXPECT_NEAR(highest, 100, 25);
}

TEST_F(Bodies, AreCarriedByBeltsAndPlatforms) {
    Define(Body("deck", Box(600, 20)));
    Start(Obj("deck", "deck", 0, 30, "fixed=true") + Obj("box", "a", 0, 0));
    Get("deck").GetBody().surfaceVelocity = {-50, 0};
    Tick(60);
    EXPECT_NEAR(Get("a").GetBodyLinearVelocity(0).x, -50, 0.5);

    Restart();
    for (int tick = 1; tick <= 100; ++tick) {
        Get("deck").SetBodyXForm(0, tick, 30 - tick, 0);
        Tick();
    }
    EXPECT_AT(Place("deck"), 100, -70, 0.01);
    EXPECT_AT(Place("a"), 100, -100, 6);
}

TEST_F(Bodies, AreSteeredTheShortWayAndLeapWhatIsTooFar) {
    Start(Obj("box", "a", 0, 0, "", 179));
    GameObj& go = Get("a");
    go.SetBodyXForm(0, 500, 0, Utils::DegToRad(-179));
    EXPECT_NEAR(go.GetBody().GetAngularVelocity(), Utils::DegToRad(2) * 60, 1e-6);
    EXPECT_EQ(go.GetBodyLinearVelocity(0), Point{});
    Tick();
    EXPECT_AT(Place("a"), 500, 0, 0);

    go.SleepPhysics();
    go.SetBodyXForm(0, 550, 0, 0);
    go.WakeUpPhysics();
    Tick();
    EXPECT_AT(Place("a"), 550, 0, 0);
}

TEST_F(Bodies, ArePinnedByAStationaryObjectUntilItLetsGo) {
    Start(Obj("ball", "a", 0, 0));
    Get("a").PhysicsSetStationary();
    Tick(30);
    EXPECT_EQ(Get("a").GetBody().GetPosition(), Point{});
    Get("a").PhysicsSetMovable();
    Tick();
    EXPECT_GT(Place("a").y, 8);  // with all the speed that it has gathered
}

TEST_F(Bodies, WithAWakeFunctionComeBackByThemselves) {
    Define(R"(<physobj name="restless" wakefunction="KeepAwake_Constant"><body>)" + Circle(5) +
           "</body></physobj>");
    Start(Obj("restless", "a", 0, 0) + Obj("ball", "b", 100, 0));
    Get("a").SleepPhysics();
    Get("b").SleepPhysics();
    EXPECT_EQ(CountBodies(), 0u);
    Tick(2);
    EXPECT_GT(Place("a").y, 0);
    EXPECT_EQ(Place("b").y, 0);
}

TEST_F(Bodies, FallThroughOnceTheirMaskIsGone) {
    Start(Floor(100) + Obj("ball", "a", 0, 90) + Obj("ball", "b", 100, 90));
    Tick(10);
    Get("a").SetBodyCollisionMask();
    Tick(30);
    EXPECT_GT(Place("a").y, 200);
    EXPECT_NEAR(Place("b").y, 90, 0.5);
}

TEST_F(Bodies, FloatInAFluidThatIsDenser) {
    for (const char* name : {"poly_collide_water", "poly_collide_loose_1"}) {
        PolyMaterial& material = *std::ranges::find(PolyMaterials::list, name, &PolyMaterial::name);
        material.fluidCategory = material.fluidMask = 1;
    }
    Start(Floor(100, "poly_collide_water") +
          Line("poly_collide_loose_1", "0,0, 200,0, 200,50, 0,50", "raft"));
    Tick(600);
    EXPECT_NEAR(Place("raft").y, 80, 0.5);  // a tenth of it is under water
}

TEST_F(Bodies, SurviveSliversAndWhatIsNoNumber) {
    const double nan = std::nan("");
    Define(Body("sliver", Poly("0,0, 0.05,0, 0,100") + Poly("0,0, 1,1, 2,2") + Circle(0)) +
           Body("speck", R"(<shape type="circle" col="1,15" material="aerial" pos="9000,0" radius="0.1"/>)"));
    Start(Floor(100) + Obj("sliver", "", 0, 0) + Obj("speck", "", 0, 0) + Obj("ball", "a", 0, 90));
    PhysicsBase::AddPhysObjAt("box", nan, 0, nan, nan);
    Get("a").SetBodyXForm_Immediate(0, nan, 0, nan);
    Get("a").ApplyImpulse(HUGE_VAL, nan);
    GameObjects::AddObj(nan, nan, 0).RaycastBelow(true);
    Tick(60);
    EXPECT_TRUE(IsFinite(Place("a")));
}

TEST_F(Bodies, TakeTheSameWayInEveryRunAndLeaveNothingBehind) {
    Text pile = Line("poly_surface_1", "-300,0, -100,400, 100,420, 300,0, 400,0");
    for (int i = 0; i < 40; ++i)
        pile += Obj(i % 2 ? "box" : "ball", "", i % 5 * 47 - 100, i / 5 * -45, "", i);
    Start(pile);
    const auto run = [] {
        Restart();
        Tick(200);
        std::vector<Point> places;
        for (const auto& body : PhysicsBase::GetPhysicsSpace()->GetBodies())
            places.push_back(body->GetPosition());
        return places;
    };
    const std::vector<Point> first = run();
    const int objects = GameObjects::CountActive();
    for (int i = 0; i < 100; ++i) Restart();
    EXPECT_EQ(run(), first);
    EXPECT_EQ(GameObjects::CountActive(), objects);
}

TEST_F(Bodies, TakeMissingFrictionsFromTheOneBefore) {
    PhysObj_Material material;
    material.FromXML(XmlDocument(R"(<material friction_static="0.3" friction_dynamic="2"/>)").Root());
    const ShapeMaterial made = material.MakeEngineMaterial();
    EXPECT_EQ(made.staticFriction, 0.3);
    EXPECT_EQ(made.rollingFriction, 2);
    EXPECT_EQ(made.elasticity, 1);
    EXPECT_EQ(SurfaceParameters::GetByPolyTypeName("poly_surface_9")->particleName, "fx_surface_8");
    EXPECT_EQ(SurfaceParameters::GetByPolyTypeName("poly_collide_water"), nullptr);
}

}  // namespace
